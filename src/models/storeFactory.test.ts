import { expect, it } from 'vitest'
import { modelRegistry } from './modelRegistry'
import { createApp } from './storeFactory'

it('takes only the actions that a model knows, with what they need', () => {
  const { dispatch, getStore } = createApp({ models: modelRegistry })
  dispatch({ type: 'autowashModel/updateUsePoint', payload: { usePoint: false } })
  dispatch({ type: 'autowashModel/reset' })
  expect(getStore().getState().autowashModel.usePoint).toBe(true)

  // @ts-expect-error no such action
  expect(() => dispatch({ type: 'autowashModel/forget' })).toThrow('autowashModel/forget')
  // @ts-expect-error the payload is missing
  expect(() => dispatch({ type: 'autowashModel/updateUsePoint' })).toThrow()
})
