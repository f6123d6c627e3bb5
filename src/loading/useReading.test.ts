/*
 * Checks how `useReading` deals with answers that come late or in the wrong order, and with
 * failures. `openReading` keeps each question open in `questions`; `read` adds one, and `answer`
 * or `fail` settles one by its index, counted from 0.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useReading } from './useReading'

function openReading() {
  const questions: { resolve: (data?: string) => void; reject: (reason: unknown) => void }[] = []
  const ask = () => new Promise<string | undefined>((resolve, reject) => questions.push({ resolve, reject }))
  const { result } = renderHook(() => useReading(ask))
  return {
    result,
    // `void` matters: `read` settles only with its answer, so `act` would otherwise wait for an
    // answer that the test has yet to give.
    read: () => act(async () => void result.current.read()),
    answer: (index: number, data?: string) => act(async () => questions[index].resolve(data)),
    fail: (index: number) => act(async () => questions[index].reject('服务繁忙')),
  }
}

it('drops an answer that was overtaken by a later one', async () => {
  const { result, read, answer, fail } = openReading()
  for (let count = 0; count < 3; count++) await read()
  await answer(1, 'paused')
  await answer(0, 'washing')
  expect(result.current.data).toBe('paused')
  await answer(2, 'washing again')
  expect(result.current.data).toBe('washing again')
  await read()
  await read()
  await answer(4, 'done')
  // Index 3 was asked before index 4, which is already answered, so even its failure must not
  // show.
  await fail(3)
  expect(result.current).toMatchObject({ data: 'done' })
  expect(result.current.failure).toBeUndefined()
})

it('keeps what was known while the service fails or has nothing to say', async () => {
  const { result, read, answer, fail } = openReading()
  await read()
  await answer(0, 'washing')
  await read()
  await fail(1)
  expect(result.current).toMatchObject({ data: 'washing', failure: '服务繁忙' })
  await read()
  // An answer without data still counts: it clears the failure but leaves the last known data.
  await answer(2)
  expect(result.current).toMatchObject({ data: 'washing' })
  expect(result.current.failure).toBeUndefined()
})

it('says when a question has waited for ten seconds, and still takes its answer', async () => {
  vi.useFakeTimers()
  const { result, read, answer } = openReading()
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  await read()
  await pass(5)
  await read()
  await pass(5)
  // The questions were asked at 0 and 5 seconds. At 10 seconds only the first has waited for too
  // long, at 15 the second has too, so the answer to the first leaves `isSilent` true.
  expect(result.current.isSilent).toBe(true)
  await pass(5)
  await answer(0, 'ready')
  // the later question still waits
  expect(result.current).toMatchObject({ data: 'ready', isSilent: true })
  await answer(1, 'washing')
  expect(result.current).toMatchObject({ data: 'washing', isSilent: false })
  vi.useRealTimers()
})
