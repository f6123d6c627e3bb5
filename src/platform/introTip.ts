import { createStore } from 'zustand/vanilla'

/** Says why the app asks for a permission. */
export interface IntroTip {
  title: string
  content: string
}

/** The tips that lie above all pages, the newest last. */
export const introTips = createStore<{ tips: IntroTip[] }>(() => ({ tips: [] }))

/** Shows the tip, if there is one, until the driver has answered. */
export async function askWithTip<Answer>(tip: IntroTip | false, ask: () => Promise<Answer>) {
  if (tip) introTips.setState(({ tips }) => ({ tips: [...tips, tip] }))
  try {
    return await ask()
  } finally {
    introTips.setState({ tips: [] })
  }
}
