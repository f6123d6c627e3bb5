/*
 * Drives `useLoad` with promises that the test settles by hand, so it decides when and in which
 * order requests end. `prepare` keeps both ends of each promise in `asked`; `answer` and `fail`
 * settle one by its index, which counts requests from 0 across all keys. `change` gives another
 * key, and the tests then look at the state that the hook returns.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useLoad } from './useLoad'

function prepare(firstKey?: string) {
  const asked: { resolve: (value: string) => void; reject: (failure?: object) => void }[] = []
  const load = () => new Promise<string>((resolve, reject) => asked.push({ resolve, reject }))
  const view = renderHook(({ key }) => useLoad(key, load), { initialProps: { key: firstKey } })
  const answer = (index: number, value: string) => act(async () => asked[index].resolve(value))
  const fail = (index: number, failure?: object) => act(async () => asked[index].reject(failure))
  return { asked, answer, fail, result: view.result, change: (key?: string) => view.rerender({ key }) }
}

it('waits for a key and drops the late answer for an earlier one', async () => {
  const { asked, answer, result, change } = prepare()
  expect(asked).toHaveLength(0)
  change('first')
  change('second')
  await answer(1, 'new')
  await answer(0, 'old')
  expect(result.current).toMatchObject({ data: 'new', settled: true })
  change('third')
  expect(result.current).toMatchObject({ data: undefined, settled: false })
})

it('tells a failure, and keeps what it has while it loads again', async () => {
  const { answer, fail, result } = prepare('station')
  // Fails without a reason, which isn't taken for a lost network: nothing is asked again, and the
  // reload below gets index 1.
  await fail(0)
  expect(result.current).toMatchObject({ settled: true, failed: true })
  act(result.current.reload)
  expect(result.current).toMatchObject({ settled: false, failed: false })
  await answer(1, 'data')
  act(result.current.reload)
  expect(result.current).toMatchObject({ data: 'data', settled: false })
  await fail(2)
  expect(result.current).toMatchObject({ data: 'data', failed: true })
})

it.each([
  { what: 'the network has lost', failure: { errMsg: 'request:fail Failed to fetch' }, asks: 2 },
  { what: 'came too late', failure: { errMsg: 'request:fail timeout' }, asks: 1 },
  { what: 'the service refuses', failure: { code: 500, msg: '系统繁忙' }, asks: 1 },
])('asks $asks times for what $what, and not for a page that has gone', async ({ failure, asks }) => {
  const { asked, fail, result, change } = prepare('station')
  await fail(0, failure)
  // After a lost network the second request is still on its way, so `failed` is false here. The
  // other cases have failed at once.
  expect([asked.length, result.current.failed]).toEqual([asks, asks === 1])
  if (asks > 1) await fail(1, failure)
  expect([asked.length, result.current.failed]).toEqual([asks, true])
  act(result.current.reload)
  change(undefined)
  // The reload got index `asks`. The key is gone by now, so even a lost network brings no further
  // request: 2 + 1 stays 3.
  await fail(asks, failure)
  expect(asked).toHaveLength(asks + 1)
})
