/*
 * Covers an order at a wash bay from the offer to the evaluation: listing rented times, placing
 * and paying an order, reading it back, ending it and rating it. Placing an order answers with an
 * `orderId`, which the requests for detail, end and evaluation take, while paying asks for the id
 * of a purchase. Most answers pass through field readers, and the exported types come from the
 * same records.
 */
import type { BayOrderState, BayWallet, RentedTime } from '@/constants/bays'
import { get, ORDER, PATIENT, post, QUIET } from './endpoint'
import { asSent, fen, flag, list, maybe, moment, number, reading, record, type Sent, text, textCode } from './readers'
import type { Id, SourcePosition } from './records'
import { sharedOnItsWay } from './sharedOnItsWay'

const bayPurchase = record({
  washCarTime: number,
  washCarPrice: fen,
  orderPayType: textCode<BayWallet>(),
  refundAmount: fen,
})
export type BayPurchase = ReturnType<typeof bayPurchase>

const scoreList = list(record({ key: text, name: text, val: number }))

/**
 * The scores arrive as JSON text inside the order. Missing or empty text is parsed as "null" and
 * left to `scoreList`; broken JSON gives an empty list, because an exception here would cost the
 * driver the whole order for the sake of its scores.
 */
function scores(sent?: string | null) {
  try {
    return scoreList(JSON.parse(sent || 'null'))
  } catch {
    return []
  }
}

/**
 * An order can hold several purchases, so time, price and refund stand in `orderDetailQueryList`
 * and not on the order itself.
 */
const bayOrder = record({
  orderId: asSent<Id>,
  storeName: text,
  stationName: text,
  washOrderStatus: textCode<BayOrderState>(),
  /** The service's dictionary "wash_order_status_vo" has the texts for these codes. */
  washOrderStatusVo: textCode<BayOrderState>(),
  serviceStartTime: moment,
  serviceEndTime: moment,
  orderDetailQueryList: list(bayPurchase),
  orderEvaluationStatus: text,
  ksOrderEvaluation: maybe(
    record({
      scoreContent: scores,
      evaluationContent: text,
      evaluationPic: text,
    }),
  ),
})
export type SentBayOrder = Sent<typeof bayOrder>
export type IBayOrder = ReturnType<typeof bayOrder>

const bayOffer = record({
  subscribeChargingStandardType: textCode<RentedTime>(),
  washCarPrice: fen,
  washCarTime: number,
})

/** If the answer is unclear, somebody else may be using the bay. */
const unlessDenied = (sent: Parameters<typeof flag>[0]) => flag(sent) ?? (sent != null && sent !== '')

interface NewBayOrder extends SourcePosition {
  stationId: Id
  subscribeChargingStandardType: RentedTime
  confirmEnable?: boolean
  orderId?: Id
}

export const getStationSubscribeClientListApi = reading(
  get<{ stationId: Id }, Sent<typeof bayOffer>[] | null>('/ks/ext/client/station/getStationSubscribeClientList'),
  list(bayOffer),
)

/**
 * `ORDER` brings the long limit of `PATIENT` in place of the usual 15 seconds and marks the
 * request with `isOrder`. `QUIET` leaves it to the caller to show a failure.
 */
export const saveUserOrderInfoApi = post<NewBayOrder, { orderId: Id; orderDetailId: Id } | null>(
  '/ks/ext/client/order/saveUserOrderInfo',
  { ...QUIET, ...ORDER },
)

/** `id` is the purchase, not the order. Answers with WeChat's parameters as JSON text, or with Alipay's order. */
export const updateUserOrderPayApi = post<{ id: Id; orderPayPlatform: '3'; orderPayType: BayWallet }, string | null>(
  '/ks/ext/client/order/updateUserOrderPay',
  { ...QUIET, ...PATIENT },
)

export const getUserOrderDetailApi = reading(
  get<{ orderId: Id }, SentBayOrder | null>('/ks/ext/client/order/getUserOrderDetail', QUIET),
  bayOrder,
)

/**
 * Nothing but the total is read, so callers learn how many orders there are, not which.
 */
const bayOrderPage = record({ total: number })

export const getUserOrderDetailPageApi = reading(
  get<{ pageNum: number; pageSize: number }, Sent<typeof bayOrderPage> | null>(
    '/ks/ext/client/order/getUserOrderDetailPage',
  ),
  bayOrderPage,
)

/**
 * This answer passes no field readers: its data can be null, and `orderId` can be missing from it.
 */
export const getUserAvailableOrderInfoApi = sharedOnItsWay(
  get<{ stationId: Id }, { orderId?: Id } | null>('/ks/ext/client/order/getUserAvailableOrderInfo', QUIET),
)

/**
 * Where `flag` can't decide, the answer leans towards an existing order: a text such as "busy"
 * gives true, while null or an empty text gives false.
 */
export const getUserOrderServingApi = reading(
  get<{ stationId: Id }, { checkExistOrder?: boolean | string } | null>('/ks/ext/client/order/getUserOrderServing'),
  record({ checkExistOrder: unlessDenied }),
)

export const updateWashOrderStatusApi = post<{ orderId: Id; abnormalEndStatus: boolean }>(
  '/ks/ext/client/order/updateWashOrderStatus',
)

/**
 * The scores go out as a list of objects here, while an order that is read back carries them as
 * JSON text, which `scores` has to parse.
 */
export const saveOrderEvaluationApi = post<{
  orderId: Id
  scoreContentList: { key: string; name: string; val: number }[]
  evaluationContent: string
  /** Keys of pictures, joined by ",". */
  evaluationPic: string
}>('/ks/ext/client/order/saveOrderEvaluation', PATIENT)
