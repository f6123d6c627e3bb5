/*
 * Checks the store's two promises to its callers: an action that nothing handles throws, and the
 * loading flags stay set as long as any run of an effect is open. The first test uses the real
 * models; the second uses a single effect whose runs the test ends by hand.
 */
import { expect, it, vi } from 'vitest'
import { modelRegistry } from './modelRegistry'
import { createApp, defineModel } from './storeFactory'

it('takes only the actions that a model knows, with what they need', () => {
  const { dispatch, getStore } = createApp({ models: modelRegistry })
  dispatch({ type: 'hvModel/updateHalvoState', payload: { key: 'modifiedPlate', value: '浙A12345' } })
  expect(getStore().getState().hvModel.modifiedPlate).toBe('浙A12345')

  // @ts-expect-error no such action
  expect(() => dispatch({ type: 'hvModel/forget' })).toThrow('hvModel/forget')
  // @ts-expect-error the payload is missing
  expect(() => dispatch({ type: 'hvModel/updateHalvoState' })).toThrow()
})

it('is busy until the last run has ended, even with a failure, which the caller and the app hear of', async () => {
  // Holds one `resolve` for each run, in the order of the calls. Resolving with a rejected promise
  // makes the run fail.
  const ends: ((outcome: Promise<unknown>) => void)[] = []
  const load = () => new Promise<unknown>(resolve => ends.push(resolve))
  const onError = vi.fn()
  const { dispatch, getStore } = createApp({
    models: [defineModel({ namespace: 'station', state: {}, effects: { load } })],
    onError,
  })
  // The casts are needed because the dispatch types don't know this test's model.
  const run = () => dispatch({ type: 'station/load' } as never) as unknown as Promise<unknown>
  const busy = () => {
    const { global, models, effects } = getStore().getState().loading
    return [global, models.station, effects['station/load']]
  }

  const runs = [run(), run()]
  ends[0](Promise.resolve('opened'))
  await expect(runs[0]).resolves.toBe('opened')
  // The count has gone from 2 to 1, so all three flags are still set.
  expect(busy()).toEqual([true, true, true])
  ends[1](Promise.reject('closed'))
  await expect(runs[1]).rejects.toBe('closed')
  expect(busy()).toEqual([false, false, false])
  // The success reported nothing, and the failure was reported once although the caller received
  // it too.
  expect(onError).toHaveBeenCalledExactlyOnceWith('closed')
})
