import { askBrowser, providePosition } from '../../src/platform/position'

/** The desk may know better than the browser where the phone is. */
export const locateWithDesk = () =>
  providePosition(async () => {
    const real = await askBrowser()
    const answer = await fetch(`/phone/position?latitude=${real.latitude}&longitude=${real.longitude}`)
    return (await answer.json()).data
  })
