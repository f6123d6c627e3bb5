import { askBrowser, providePosition } from '../../src/platform/position'

/** The desk may know better than the browser where the phone is; a page that is left gets no answer from it. */
export const locateWithDesk = () =>
  providePosition(async () => {
    const real = await askBrowser()
    try {
      const answer = await fetch(`/phone/position?latitude=${real.latitude}&longitude=${real.longitude}`)
      return (await answer.json()).data
    } catch {
      return real
    }
  })
