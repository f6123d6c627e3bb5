import { askBrowser, providePosition } from '../../src/platform/position'

/** The desk can put the phone next to a machine. */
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
