/*
 * Tests the cart with a price service whose answers the test releases by hand, so that taps can
 * fall while a request is still open. The cases cover taps that pile up behind one request, and a
 * refusal.
 */
import { expect, it, vi } from 'vitest'
import { type Counts, createCart } from './cart'

/** The answers of this service wait until the test gives them. */
function openShop() {
  const answers: ((isTaken: boolean) => void)[] = []
  const price = vi.fn(
    (_counts: Counts) =>
      new Promise((resolve, reject) => answers.push(isTaken => (isTaken ? resolve(undefined) : reject(new Error())))),
  )
  const show = vi.fn()
  const answer = async (isTaken = true) => {
    answers.shift()?.(isTaken)
    // A timer fires after the waiting promise callbacks, so the cart has handled the answer and
    // sent its next request by then.
    await new Promise(resolve => setTimeout(resolve))
  }
  return { ...createCart({ price, show }), price, answer, shown: () => show.mock.lastCall }
}

it('counts every one of some quick taps, and asks for the price of the last count', async () => {
  const { add, price, answer, shown } = openShop()
  for (let tap = 0; tap < 4; tap++) add(7, 1)
  expect(shown()).toEqual([{ 7: 4 }, true])
  await answer()
  await answer()
  // The first tap asks for 1 at once. The other three only replace the wanted counts, so 2 and 3
  // are skipped and the second request asks for 4.
  expect(price.mock.calls).toEqual([[{ 7: 1 }], [{ 7: 4 }]])
  expect(shown()).toEqual([{ 7: 4 }, false])
})

it('goes back to the last priced counts when the service refuses more', async () => {
  const { add, answer, shown } = openShop()
  add(7, 1)
  await answer()
  add(7, 1)
  await answer(false)
  expect(shown()).toEqual([{ 7: 1 }, false])
})
