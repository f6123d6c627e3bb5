/*
 * Runs the real store against a stubbed `fetch` to check which station an order belongs to after
 * one or more scans. Each test may replace an entry of `machines` before scanning, to make an
 * answer fail or come late.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { modelRegistry } from './modelRegistry'
import { createApp, getDispatch, getState } from './storeFactory'

const machine = (deviceNo: string) => ({
  code: 200,
  data: { id: Number(deviceNo), factoryDevice: { deviceNo } },
})

let machines: Record<string, object | Promise<object>>

const order = () => getState().autowashModel
const scan = (deviceNo: string) => getDispatch()({ type: 'autowashModel/getMicroFactoryInfo', payload: { deviceNo } })

beforeEach(() => {
  machines = { 1: machine('1'), 2: machine('2') }
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address)
    // The partners come from a request of their own, and end up as `thirdPay` of the station.
    if (pathname.endsWith('/getTradeByDeviceNo')) return Response.json({ code: 200, data: ['2'] })
    // Awaiting the entry lets a test put in a promise and so hold an answer back.
    return Response.json(await machines[searchParams.get('deviceNo') ?? ''])
  })
  createApp({ models: modelRegistry })
  // Vitest runs the returned function after each test.
  return () => vi.unstubAllGlobals()
})

it('knows the station of the scanned machine with its partners', async () => {
  await scan('1')
  expect(order().factoryBasicInfo).toMatchObject({ id: 1, thirdPay: ['2'] })
})

it('lets no order be placed at the machine scanned before when the new one is not found', async () => {
  machines[2] = { code: 500, data: null }
  await scan('1')
  await scan('2')
  expect(order().factoryBasicInfo).toBeUndefined()
})

it('ignores a late answer for the machine scanned before', async () => {
  let answerFirst = (_machine: object) => {}
  machines[1] = new Promise(resolve => {
    answerFirst = resolve
  })
  // Not awaited yet: the second scan has to finish while this one still hangs. Its answer then
  // comes last, and station 2 must stay.
  const first = scan('1')
  await scan('2')
  answerFirst(machine('1'))
  await first
  expect(order().factoryBasicInfo?.id).toBe(2)
})
