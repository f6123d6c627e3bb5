/*
 * Checks which action a tap gets in each state. A row overrides only what differs from a state
 * with nothing in the way, so the rows with several troubles at once show which comes first: the
 * login before the price, the price before the machine.
 */
import { expect, it } from 'vitest'
import { nextStep } from './nextStep'

const ready = { signedIn: true, price: 'known', machine: 'known' } as const

it.each([
  { state: {}, action: 'goOn' },
  { state: { signedIn: false, price: 'missing', machine: 'checking' }, action: 'logIn' },
  { state: { signedIn: undefined }, action: undefined },
  { state: { price: 'missing', machine: 'checking' }, action: 'reload' },
  { state: { price: 'loading' }, action: undefined },
  { state: { machine: 'checking' }, action: undefined },
  { state: { machine: 'unknown' }, action: 'checkMachine' },
] as const)('with $state a tap does: $action', ({ state, action }) => {
  expect(nextStep({ ...ready, ...state }).action).toBe(action)
})
