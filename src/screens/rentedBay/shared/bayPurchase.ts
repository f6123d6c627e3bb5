import { type Answer, dataOf, listOf } from '@/api/answer'
import { getStationSubscribeClientListApi, saveUserOrderInfoApi, updateUserOrderPayApi } from '@/api/bay'
import type { Id, SourcePosition } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { payByWallet, type WayToPay } from '@/buying/payment/waysToPay'
import { enum_micro_pay } from '@/constants/payment'
import { showToast } from '@/platform/dialogs'
import { inTime } from '@/utils/inTime'
import { readAmount } from '@/utils/money'

/** A first period at a bay, or more time for a running order. */
export type BayTime = '1' | '2'

export interface BayOffer {
  minutes: number
  fen: number
}

/** What a bay's time costs now. Fails without a price: nobody is to buy at an unknown one. */
export async function loadOffer(stationId: Id, kind: BayTime): Promise<BayOffer> {
  const offers = await inTime(listOf(getStationSubscribeClientListApi({ stationId })))
  const offer = offers.findLast(one => String(one.subscribeChargingStandardType) === kind)
  const [minutes, fen] = [readAmount(offer?.washCarTime), readAmount(offer?.washCarPrice)]
  if (Number.isNaN(minutes) || Number.isNaN(fen)) throw new Error('no price')
  return { minutes, fen }
}

interface BayRequest {
  stationId: Id
  kind: BayTime
  /** What the driver has seen. */
  offer: BayOffer
  payType: number
  position: SourcePosition
  /** The order to extend. */
  orderId?: Id
  /** The driver has said that nobody else uses the bay. */
  confirmEnable?: true
}

/** Orders time and fetches what its wallet needs. Refuses at another price than the one on the screen. */
export async function orderBayTime(request: BayRequest): Promise<Answer<CreatedWashOrder | null>> {
  const { stationId, kind, offer, payType, position, orderId, confirmEnable } = request
  const now = await loadOffer(stationId, kind)
  if (now.fen !== offer.fen || now.minutes !== offer.minutes)
    throw { code: 'price', message: '价格已更新，请确认后再支付' }
  const more = { ...(orderId && { orderId }), ...(confirmEnable && { confirmEnable }) }
  const created = await dataOf(
    saveUserOrderInfoApi({ stationId, subscribeChargingStandardType: kind, ...position, ...more }),
  )
  if (!created) throw { code: 'order', message: '下单失败，请重试' }
  const isAlipay = payType === enum_micro_pay.ALIPAY_APP
  const payData = await dataOf(
    updateUserOrderPayApi({
      id: created.orderDetailId,
      orderPayPlatform: '3',
      orderPayType: isAlipay ? '1' : '2',
    }),
  )
  const payInfo = isAlipay ? payData : JSON.parse(payData ?? 'null')
  if (!payInfo) throw { code: 'pay', message: '支付信息获取失败，请重试' }
  return { code: 200, data: { orderId: created.orderId, type: payType, payInfo } }
}

const TRIES = 3
const PAUSE = 1500

/** Pays by wallet. One that reports an error may have paid all the same, so the service is asked before the driver is told. */
export const payForBay =
  (isPaid: () => Promise<boolean>, onDoubt = () => {}): WayToPay =>
  async order => {
    const money = await payByWallet(order)
    if (money !== 'doubtful') return money
    for (let left = TRIES; left > 0; left--) {
      if (await isPaid().catch(() => false)) return 'sent'
      await new Promise(resolve => setTimeout(resolve, PAUSE))
    }
    showToast('支付失败，请稍后再试')
    onDoubt()
    return undefined
  }
