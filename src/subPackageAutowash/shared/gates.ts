import { dataOf, succeeded } from '@/api/answer'
import { getFactoryStatusApi, type MaintenanceStatus } from '@/api/favourites'
import { deviceRunningInfoApi } from '@/api/inBayMachines'
import type { Id } from '@/api/records'
import { getWashDeviceLastAPI, type WashOrderDetail } from '@/api/washOrders'
import { enum_micro_order_status } from '@/constants/orders'
import { enum_status, enum_work_status } from '@/constants/station'
import { A0Variant } from '@/wash/inBay'

/** Why a machine can't be used. */
export interface GateText {
  title: string
  subTitle: string
}

const UNAVAILABLE = '暂时无法服务'
const BUSY: GateText = { title: '提示', subTitle: '设备服务中' }
const MOVING = '2'

const staffed = (variant: A0Variant): GateText => ({
  title: '非可用时段',
  subTitle: `${variant === A0Variant.robot ? '' : '08:00-18:00才能自主扫码洗车，'}现在是人工服务时段，请到店联系工作人员为您服务`,
})

const closedTexts: Record<number, GateText | undefined> = {
  [enum_work_status.closed]: { title: '门店已关闭', subTitle: UNAVAILABLE },
  [enum_work_status.defend]: { title: '门店维护中', subTitle: `设备保养，${UNAVAILABLE}` },
  [enum_work_status.openingSoon]: { title: '即将开业，敬请期待', subTitle: '感谢您关注Vandrel智能洗车' },
}

/** What keeps the station's machine closed; nothing while it is open. */
export function stationNotice(status: MaintenanceStatus, variant: A0Variant): GateText | undefined {
  const { factoryStatus, factoryWorkStatus, deviceBusinessStatus } = status
  const inBusiness = factoryStatus === enum_status.opening && deviceBusinessStatus === enum_status.opening
  if (inBusiness && factoryWorkStatus === enum_work_status.opening) return undefined
  if (factoryWorkStatus === enum_work_status.resetClose) return staffed(variant)
  return closedTexts[factoryWorkStatus] ?? { title: '门店异常', subTitle: UNAVAILABLE }
}

export type Gate =
  | { kind: 'open' }
  | { kind: 'closed'; notice: GateText }
  /** The driver's own order is paid and waits for the machine, or is being served. */
  | { kind: 'starting' | 'serving'; order: WashOrderDetail }
  /** Somebody has left without ending the order; the machine stands still. */
  | { kind: 'abandoned'; orderId: Id }

async function lastOrderGate(deviceNo: string, userId?: Id): Promise<Gate> {
  const order = await dataOf(getWashDeviceLastAPI({ deviceNo }))
  if (!order) return { kind: 'open' }
  const own = !!userId && String(order.userId) === String(userId)
  if (own && order.orderStatus === enum_micro_order_status.ORDER_PAYED) return { kind: 'starting', order }
  if (order.orderStatus !== enum_micro_order_status.ORDER_SERVING) return { kind: 'open' }
  if (own) return { kind: 'serving', order }
  const answer = await deviceRunningInfoApi({ deviceNo }).catch(() => undefined)
  const workStatus = succeeded(answer) && answer?.data?.workStatus
  // only a machine that is known to stand still may be taken over
  return workStatus && workStatus !== MOVING
    ? { kind: 'abandoned', orderId: order.orderId }
    : { kind: 'closed', notice: BUSY }
}

interface MachineAtGate {
  factoryDeviceId: Id
  deviceNo: string
  variant: A0Variant
  userId?: Id
}

/** Whether the driver may order at the machine now. What can't be read keeps nobody out; the service decides then. */
export async function checkGates({ factoryDeviceId, deviceNo, variant, userId }: MachineAtGate): Promise<Gate> {
  const status = await dataOf(getFactoryStatusApi({ factoryDeviceId }))
  if (!status) return { kind: 'open' }
  const notice = stationNotice(status, variant)
  return notice ? { kind: 'closed', notice } : lastOrderGate(deviceNo, userId)
}
