/*
 * Renders the hook with one remembered homing and checks that its answer turns from false to true
 * after the machine reports a stop. Time is faked, and the test swaps the data that the service
 * returns.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { MachineStation } from '@/api/machineInfo'
import { createApp } from '@/models/storeFactory'
import { userModel } from '@/models/userModel'
import { setStorage } from '@/platform/storage'
import { useNoMachineAtWork } from './atWork'
import { rememberHoming } from './homing'

const station = {
  factoryDevice: { deviceNo: '3301', deviceId: '3301' },
  deviceWithTypeVO: { machineType: { productKey: 'Rarevur' } },
} as MachineStation

beforeEach(() => {
  vi.useFakeTimers()
  createApp({ models: [userModel] })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  setStorage('Q_CWApp_Homing', undefined)
})

it('a machine that a guest has sent home is at work until it stands', async () => {
  // The stubbed fetch reads this variable at each call, so a later assignment changes what the
  // next poll sees.
  let data = { '洗车进程-归位': 1 } as object
  vi.stubGlobal('fetch', async () => Response.json({ code: 200, data }))
  rememberHoming(station)
  const { result } = renderHook(useNoMachineAtWork)
  // Twenty seconds cover the ten-second poll and the five seconds in which a new homing can't be
  // forgotten yet.
  const pass = () => act(() => vi.advanceTimersByTimeAsync(20_000))
  await pass()
  expect(result.current).toBe(false)
  data = { '洗车进程-停止中': 1 }
  await pass()
  expect(result.current).toBe(true)
})
