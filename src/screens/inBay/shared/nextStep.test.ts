import { expect, it } from 'vitest'
import { nextStep } from './nextStep'

const ready = { signedIn: true, price: 'known', machineChecked: true } as const

it.each([
  { state: {}, action: 'goOn' },
  { state: { signedIn: false, price: 'missing', machineChecked: false }, action: 'logIn' },
  { state: { signedIn: undefined }, action: undefined },
  { state: { price: 'missing', machineChecked: false }, action: 'reload' },
  { state: { price: 'loading' }, action: undefined },
  { state: { machineChecked: false }, action: undefined },
] as const)('with $state a tap does: $action', ({ state, action }) => {
  expect(nextStep({ ...ready, ...state }).action).toBe(action)
})
