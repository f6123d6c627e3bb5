import { beforeEach, expect, it, vi } from 'vitest'
import type { RightsItem } from '@/api/machineInfo'
import { modelRegistry } from './modelRegistry'
import type { OrderCoupon } from './orderCoupon'
import { createApp, getDispatch, getState } from './storeFactory'

const POINTS_ACCEPTED = { factoryDeviceTradeConfigs: [{ type: 1 }, { type: 3 }] }
const machine = (deviceNo: string, trade: object = POINTS_ACCEPTED) => ({
  code: 200,
  data: { id: Number(deviceNo), factoryDevice: { deviceNo }, ...trade },
})
const coupon = { payType: 2008, ticketId: 7 } as OrderCoupon
const right = { payType: 2508 } as RightsItem

let machines: Record<string, object | Promise<object>>
let pointsRule: object

const order = () => getState().autowashModel
const scan = (deviceNo: string) => getDispatch()({ type: 'autowashModel/getMicroFactoryInfo', payload: { deviceNo } })

function choose() {
  const dispatch = getDispatch()
  dispatch({ type: 'autowashModel/updateEffeCouponsList', payload: { effeCouponsList: [coupon] } })
  dispatch({ type: 'autowashModel/updateCurrentCoupon', payload: { currentCoupon: coupon } })
  dispatch({ type: 'autowashModel/updateRights', payload: { rights: right } })
  dispatch({ type: 'autowashModel/updateUsePoint', payload: { usePoint: false } })
}

beforeEach(() => {
  machines = { 1: machine('1'), 2: machine('2') }
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address)
    if (pathname.endsWith('/pointUsageRules')) return Response.json({ code: 200, data: pointsRule })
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
    usePoint: true,
  })
})

it('pays with points only where the machine takes them', async () => {
  machines[1] = machine('1', { factoryDeviceTradeConfigs: [{ type: 1 }] })
  await scan('1')
  expect(order()).toMatchObject({ factorySupportPoint: false, usePoint: false })
  getDispatch()({ type: 'autowashModel/resetChoices' })
  expect(order().usePoint).toBe(false)
})

it('lets no order be placed at the machine scanned before when the new one is not found', async () => {
  machines[2] = { code: 500, data: null }
  await scan('1')
  choose()
  await scan('2')
  expect(order().factoryBasicInfo).toBeUndefined()
  expect(order().currentCoupon).toBeUndefined()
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

it('opens another flow at the same station without the choices of the last one', async () => {
  await scan('1')
  choose()
  getDispatch()({ type: 'autowashModel/resetChoices' })
  expect(order()).toMatchObject({ factoryBasicInfo: { id: 1 }, effeCouponsList: [], usePoint: true })
  expect([order().currentCoupon, order().rights, order().rightsType]).toEqual([undefined, undefined, undefined])
})

it.each([
  { points: 100, usePoint: true },
  { points: 99, usePoint: false },
  { points: undefined, usePoint: false },
])('with $points points and units of 100, points pay: $usePoint', async ({ points, usePoint }) => {
  pointsRule = { baseNum: '100', payRate: 0.01, payStep: '100,200' }
  const member = { ...getState().vipModel.userVipInfo, currentPoint: points as number }
  getDispatch()({ type: 'vipModel/updateUserVipInfo', payload: member })
  await getDispatch()({ type: 'autowashModel/getPointPayBase' })
  expect(order()).toMatchObject({ usePoint, pointPayBase: pointsRule })
})
