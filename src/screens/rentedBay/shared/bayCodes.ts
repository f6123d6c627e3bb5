/*
 * Interprets the states and refusal codes of bay orders. A missing order or state counts as
 * neither serving nor ended, so callers have to treat "not serving" and "ended" as different
 * answers.
 */
import type { IBayOrder } from '@/api/bayOrders'
import { BayOrderState } from '@/constants/bays'

/**
 * Typed as `unknown[]` so that `includes` also accepts an undefined state.
 */
const ENDED: unknown[] = [BayOrderState.stopped, BayOrderState.done, BayOrderState.cancelled]

type State = Pick<IBayOrder, 'washOrderStatus'> | null

export const isRentalServing = (order?: State) => order?.washOrderStatus === BayOrderState.serving
export const hasRentalEnded = (order?: State) => ENDED.includes(order?.washOrderStatus)

/** The service may send an empty rating for an order without one. */
export const isToRate = ({ orderEvaluationStatus }: IBayOrder) => orderEvaluationStatus === '1'

export const OUT_OF_REACH = '设备网络不佳，请等待或联系客服'

export const Refused = { orderGone: '106221', notExtended: '106179', timeUsedUp: '106192' } as const
