/*
 * Runs `usePlate` on fake time against a stubbed `fetch` whose recognition takes 20 seconds. The
 * order must be released before the camera answers, and the late plate must still be taken over.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import type { MachineStation } from '@/api/machineInfo'
import { usePlate } from './usePlate'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('doesn’t hold up the order for a slow camera, and still takes its word', async () => {
  vi.useFakeTimers()
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.includes('checkFactoryNeedLPR')) return Response.json({ code: 200, data: true })
    if (!address.includes('captureAndRecognition')) return Response.json({ code: 200, data: {} })
    // The timer is a fake one, so the answer only comes when `pass` moves the clock.
    await new Promise(resolve => setTimeout(resolve, 20_000))
    return Response.json({ code: 200, data: { carPlateNumber: '浙A12345' } })
  })
  const station = { id: 101, factoryDevice: { id: 1 } } as MachineStation
  const { result } = renderHook(() => usePlate(station))
  // The steps add up: at 7 seconds the order is still held, at 9 it is free without a plate, and
  // at 21 the plate has arrived.
  await pass(7)
  expect(result.current.mayOrder).toBe(false)
  await pass(2)
  expect(result.current).toMatchObject({ mayOrder: true, isRead: false, plate: '' })
  await pass(12)
  expect(result.current).toMatchObject({ isRead: true, plate: '浙A12345' })
})
