import { dataOf } from '@/api/answer'
import { getFactoryStatusApi, type MaintenanceStatus } from '@/api/favourites'
import { deviceRunningInfoApi, getWashDeviceStatusAPI } from '@/api/inBayMachines'
import { type Id, sameId } from '@/api/records'
import { getWashDeviceLastAPI, type WashOrderDetail } from '@/api/washOrders'
import { ArmWork } from '@/constants/machine'
import { enum_micro_order_status } from '@/constants/orders'
import { enum_status, enum_work_status } from '@/constants/station'
import { A0Variant } from '@/running/inBay'
import { cancelForgotten, underWay } from '../order/lastOrder'

export interface GateText {
  title: string
  subTitle: string
}

const UNAVAILABLE = '暂时无法服务'
const BUSY: GateText = { title: '提示', subTitle: '设备服务中' }
const IN_USE: GateText = { title: '设备在服务中', subTitle: '请稍后再试' }
const OFFLINE: GateText = { title: '设备离线', subTitle: UNAVAILABLE }
const TAKEN = 2

const staffed = (variant: A0Variant): GateText => ({
  title: '非可用时段',
  subTitle: `${variant === A0Variant.robot ? '' : '08:00-18:00才能自主扫码洗车，'}现在是人工服务时段，请到店联系工作人员为您服务`,
})

const closedTexts: Record<number | string, GateText | undefined> = {
  [enum_work_status.closed]: { title: '门店已关闭', subTitle: UNAVAILABLE },
  [enum_work_status.defend]: { title: '门店维护中', subTitle: `设备保养，${UNAVAILABLE}` },
  [enum_work_status.openingSoon]: { title: '即将开业，敬请期待', subTitle: '感谢您关注Vandrel智能洗车' },
}

export function stationNotice(status: MaintenanceStatus, variant: A0Variant): GateText | undefined {
  const { factoryStatus, factoryWorkStatus, deviceBusinessStatus } = status
  const inBusiness = factoryStatus === enum_status.opening && deviceBusinessStatus === enum_status.opening
  if (inBusiness && factoryWorkStatus === enum_work_status.opening) return undefined
  if (factoryWorkStatus === enum_work_status.resetClose) return staffed(variant)
  return closedTexts[factoryWorkStatus ?? ''] ?? { title: '门店异常', subTitle: UNAVAILABLE }
}

export type Gate =
  | { kind: 'open' }
  /** `passes` is true if it is worth waiting. */
  | { kind: 'closed'; notice: GateText; passes?: boolean }
  | { kind: 'starting' | 'serving'; order: WashOrderDetail }
  /** Another driver has left without ending the order, and the machine stands still. */
  | { kind: 'abandoned'; orderId: Id }

/** If the machine's state can't be read, it may be moving, so the order isn't taken as abandoned. */
async function isAbandoned(deviceNo: string) {
  const state = await dataOf(deviceRunningInfoApi({ deviceNo })).catch(() => null)
  return !!state?.workStatus && state.workStatus !== ArmWork.washing
}

function known<Data>(answer: PromiseSettledResult<Data>) {
  if (answer.status === 'rejected') throw answer.reason
  return answer.value
}

interface MachineAtGate {
  factoryDeviceId: Id
  deviceNo: string
  variant: A0Variant
  userId?: Id
  isBuying: () => boolean
}

/** Throws if the machine's state can't be read, because nothing may be sold then. */
export async function checkGates({
  factoryDeviceId,
  deviceNo,
  variant,
  userId,
  isBuying,
}: MachineAtGate): Promise<Gate> {
  const isTimed = variant === A0Variant.timed
  const [last, maintenance, bay] = await Promise.allSettled([
    dataOf(getWashDeviceLastAPI({ deviceNo })),
    dataOf(getFactoryStatusApi({ factoryDeviceId })),
    isTimed ? dataOf(getWashDeviceStatusAPI({ deviceNo })) : null,
  ])
  const order = known(last)
  const isOwn = !!order && sameId(order.userId, userId)
  const stage = order && underWay(order)
  if (stage && isOwn) return { kind: stage, order }
  // the answer to this order got lost, and the order still holds a coupon that the next one needs
  if (isOwn && order.orderStatus === enum_micro_order_status.ORDER_CREATE && !isBuying()) await cancelForgotten(order)
  const status = known(maintenance)
  const notice = status && stationNotice(status, variant)
  if (notice) return { kind: 'closed', notice }
  const device = known(bay)
  if (device?.internetStatus === 0) return { kind: 'closed', notice: OFFLINE, passes: true }
  // a timed bay is washed in by hand, so it can be in use while the machine stands still
  if (isTimed && (stage === 'serving' || device?.useState === TAKEN))
    return { kind: 'closed', notice: IN_USE, passes: true }
  if (!order || stage !== 'serving') return { kind: 'open' }
  if (!(await isAbandoned(deviceNo))) return { kind: 'closed', notice: BUSY, passes: true }
  // a guest may be the driver of the running wash, so only a logged-in driver may end it
  return userId ? { kind: 'abandoned', orderId: order.orderId } : { kind: 'open' }
}
