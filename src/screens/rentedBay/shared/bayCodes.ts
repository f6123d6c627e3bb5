import type { IBayOrder } from '@/api/bayOrders'
import { BayOrderState } from '@/constants/bays'
import { ArmWork } from '@/constants/machine'

const ENDED: unknown[] = [BayOrderState.stopped, BayOrderState.done, BayOrderState.cancelled]

type State = Pick<IBayOrder, 'washOrderStatus'> | null

export const isRentalServing = (order?: State) => order?.washOrderStatus === BayOrderState.serving
export const hasRentalEnded = (order?: State) => ENDED.includes(order?.washOrderStatus)

const AT_REST: unknown[] = [ArmWork.ready, ArmWork.stopped, ArmWork.paused]
/** In all other states the arm may be washing, also if the service can't reach the machine. */
export const isAtRest = (workStatus?: ArmWork) => AT_REST.includes(workStatus)

export const OUT_OF_REACH = '设备网络不佳，请等待或联系客服'

export const Refused = { orderGone: '106221', notExtended: '106179', timeUsedUp: '106192' } as const
