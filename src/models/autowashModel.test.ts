import { beforeEach, expect, it, vi } from 'vitest'
import { modelRegistry } from './modelRegistry'
import { createApp, getDispatch, getState } from './storeFactory'

const POINTS_ACCEPTED = { factoryDeviceTradeConfigs: [{ type: 1 }, { type: 3 }] }
const machine = (deviceNo: string, trade: object = POINTS_ACCEPTED) => ({
  code: 200,
  data: { id: Number(deviceNo), factoryDevice: { deviceNo }, ...trade },
})
const mode = { id: 333, carWashMode: '精洗', carWashModeCode: 'XN000202', factoryPrice: 25 }

let machines: Record<string, object | Promise<object>>

const order = () => getState().autowashModel
const scan = (deviceNo: string) => getDispatch()({ type: 'autowashModel/getMicroFactoryInfo', payload: { deviceNo } })

const choose = () => getDispatch()({ type: 'autowashModel/updateCurrentModel', payload: { currentModel: mode } })

beforeEach(() => {
  machines = { 1: machine('1'), 2: machine('2') }
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address)
    if (pathname.endsWith('/getTradeByDeviceNo')) return Response.json({ code: 200, data: ['2'] })
    return Response.json(await machines[searchParams.get('deviceNo') ?? ''])
  })
  createApp({ models: modelRegistry })
  return () => vi.unstubAllGlobals()
})

it('knows the station of the scanned machine with its partners', async () => {
  await scan('1')
  expect(order()).toMatchObject({
    factoryBasicInfo: { id: 1, thirdPay: ['2'] },
    factorySupportPoint: true,
  })
})

it('takes points only where the machine does', async () => {
  machines[1] = machine('1', { factoryDeviceTradeConfigs: [{ type: 1 }] })
  await scan('1')
  expect(order().factorySupportPoint).toBe(false)
})

it('lets no order be placed at the machine scanned before when the new one is not found', async () => {
  machines[2] = { code: 500, data: null }
  await scan('1')
  choose()
  await scan('2')
  expect(order().factoryBasicInfo).toBeUndefined()
  expect(order().currentModel).toBeUndefined()
})

it('ignores a late answer for the machine scanned before', async () => {
  let answerFirst = (_machine: object) => {}
  machines[1] = new Promise(resolve => {
    answerFirst = resolve
  })
  const first = scan('1')
  await scan('2')
  answerFirst(machine('1'))
  await first
  expect(order().factoryBasicInfo?.id).toBe(2)
})
