/*
 * Checks how the browser's answers and failures become permission results. Each test replaces
 * `navigator` with just the parts it needs, so a missing part stands for a browser without that
 * interface. The real permission and position modules run on top of it.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { checkPermission, requestPermission } from './permissions'
import { locate } from './position'

type State = 'granted' | 'prompt' | 'denied'

function browser(states: State[], parts: object = {}) {
  // Each query takes the next state from the list, so a row gives the state before the request and
  // then, after a refusal, the state that decides between 'denied' and 'blocked'.
  const permissions = { query: async () => Object.assign(new EventTarget(), { state: states.shift() }) }
  vi.stubGlobal('navigator', { permissions, ...parts })
}

afterEach(() => vi.unstubAllGlobals())

const refuses = (name: string) => ({
  mediaDevices: { getUserMedia: () => Promise.reject(Object.assign(new Error(), { name })) },
})

it.each([
  { browserSays: 'no camera interface', states: [], parts: {}, result: 'unavailable' },
  { browserSays: 'no camera', states: ['prompt'], parts: refuses('NotFoundError'), result: 'unavailable' },
  { browserSays: 'not now', states: ['prompt', 'prompt'], parts: refuses('NotAllowedError'), result: 'denied' },
  { browserSays: 'never', states: ['prompt', 'denied'], parts: refuses('NotAllowedError'), result: 'blocked' },
  {
    browserSays: 'not by the system',
    states: ['prompt', 'granted'],
    parts: refuses('NotAllowedError'),
    result: 'blocked',
  },
  { browserSays: 'busy', states: ['prompt'], parts: refuses('NotReadableError'), result: 'granted' },
])('a request for the camera gives $result when the browser says $browserSays', async ({ states, parts, result }) => {
  browser(states as State[], parts)
  expect(await requestPermission('CAMERA')).toBe(result)
})

it('counts a browser that keeps no answers as not asked yet', async () => {
  vi.stubGlobal('navigator', { mediaDevices: {} })
  // The query fails without `navigator.permissions`. 'denied' still leaves room to ask, which
  // 'blocked' would not.
  expect(await checkPermission('CAMERA')).toBe('denied')
})

it('asks for the position with one fix only, even after a refusal', async () => {
  const getCurrentPosition = vi.fn((_success, fail) => fail({ code: 1, message: 'dismissed' }))
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } })
  // Code 1 is a refusal, and as no state can be queried here, it counts as 'denied'.
  expect(await requestPermission('ACCESS_FINE_LOCATION')).toBe('denied')
  // This gets the failure of the first fix, without another call to the browser.
  await expect(locate()).rejects.toEqual({ code: 1, message: 'dismissed' })
  expect(getCurrentPosition).toHaveBeenCalledOnce()
})
