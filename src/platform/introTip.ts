/*
 * Keeps a tip in a shared store while a question is open and empties the store once it settles,
 * even by failure.
 */
import { createStore } from 'zustand/vanilla'

export interface IntroTip {
  title: string
  content: string
}

export const introTips = createStore<{ tips: IntroTip[] }>(() => ({ tips: [] }))

export async function askWithTip<Answer>(tip: IntroTip | false, ask: () => Promise<Answer>) {
  if (tip) introTips.setState(({ tips }) => ({ tips: [...tips, tip] }))
  try {
    // Without `await` the tip would vanish before the answer came.
    return await ask()
  } finally {
    introTips.setState({ tips: [] })
  }
}
