import { useEffect, useState } from 'react'
import { dataOf, NO_RECORD, succeeded } from '@/api/answer'
import { createGiftOrderApi, type GiftOrderCommand } from '@/api/gifts'
import { createOrder, getOrderInfo, type IPointOrder, type IPointOrderCommand } from '@/api/mall'
import { pages } from '@/constants/pages'
import { enum_micro_pay } from '@/constants/payment'
import { useSelector } from '@/models/useSelector'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'
import { purchaseKind } from '../payment/PurchaseWatch'
import { walletOptions } from '../payment/payOptions'
import { purchaseTexts } from '../payment/purchaseTexts'
import { SelectPayType } from '../payment/SelectPayType'
import { useOrderAndPay } from '../payment/useOrderAndPay'
import { paidWithOrder, payByWallet, type WayToPay } from '../payment/waysToPay'
import { outcomeOf, type PointPurchase, pointOrderOf } from './pointOrder'
import { spendingFor } from './spending'

interface PointOrderFor {
  /** Names what is bought. A purchase goes on under its name when the page is loaded anew. */
  subject: string
  /** Of the product. */
  tenantId?: string | null
  /** The order is paid, and what it gives is there. */
  onDelivered: (order: IPointOrder) => void
  /** The service didn't take the order: its price or the driver's points may not be what the screen shows. */
  onRefused?: () => void
}

const isGift = (order: IPointOrderCommand): order is GiftOrderCommand => 'giftInfoCommand' in order

async function place(order: IPointOrderCommand) {
  const answer = await (isGift(order) ? createGiftOrderApi(order) : createOrder(order))
  const { data } = answer
  return { ...answer, data: data && { orderId: data.id, payInfo: data.cashPayResponse, type: order.payType } }
}

/** The service asks for money only where something is left to pay. */
const payWhatIsLeft: WayToPay = async order => (order.payInfo ? payByWallet(order) : 'sent')

/** What is bought to be given away: its buyer goes on to that. */
export const GIFT = 'gift'

/** Goods of the club and the mall. */
const goodsPurchase = purchaseKind<IPointOrder>({
  name: 'goods',
  texts: purchaseTexts.goods,
  every: 1000,
  async ask({ orderId, facts }) {
    const order = await dataOf(getOrderInfo({ id: orderId, tenantId: facts.tenantId as string | undefined }))
    const outcome = order ? outcomeOf(order.orderStatus) : undefined
    if (!order || !outcome) return order ? 'unpaid' : undefined
    if (outcome !== 'delivered') return { end: outcome }
    const address = facts.subject === GIFT ? pages.gifts.give({ orderId }) : pages.mall.order({ id: orderId })
    return { end: 'begun', address, order }
  },
})

/**
 * Buys goods of the club and the mall for money, points or both, and follows the order until they are there. The page
 * draws `sheet`, in which the driver chooses a wallet when there is money to pay.
 */
export function usePointOrder({ subject, tenantId, onDelivered, onRefused }: PointOrderFor) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const spending = spendingFor(`${userId} ${subject}`)
  const [asking, ask] = useState<PointPurchase>()
  const [payType, choosePayType] = useState<number>(enum_micro_pay.ALIPAY_APP)

  const { buy, busy, isPending, isIdle } = useOrderAndPay({
    subject: userId ? `goods ${userId} ${subject}` : undefined,
    kind: goodsPurchase,
    facts: { tenantId: tenantId ?? undefined, subject },
    onEnd: ({ end, order }) => end === 'begun' && order && onDelivered(order),
    findLost: spending.findOrder,
  })

  // goes on looking for an order whose answer can't come any more
  const takeUp = useLatest(() => {
    if (spending.isOpen()) buy(() => Promise.reject(NO_RECORD), paidWithOrder)
  })
  useEffect(() => void (userId && subject && takeUp()), [userId, subject, takeUp])

  function pay(purchase: PointPurchase, channel: number) {
    const order = pointOrderOf(purchase, channel)
    if (!order) return showToast('商品信息还没有加载，请稍后再试')
    const create = async () => {
      // an order that asks for money, too, takes nothing before its wallet opens
      spending.forget()
      if (order.payPrice === 0 && order.payPoint > 0) await spending.begin(order.payPoint)
      const answer = await place(order)
      spending.forget()
      if (!succeeded(answer)) onRefused?.()
      return answer
    }
    buy(create, order.payPrice > 0 ? payWhatIsLeft : paidWithOrder)
  }

  const start = useLatest((purchase: PointPurchase) => {
    if (!isIdle()) return isPending ? showToast('上一笔支付正在确认，请稍候') : undefined
    if (purchase.cash) ask(purchase)
    else pay(purchase, payType)
  })

  return {
    /** From the tap to the outcome; further taps do nothing. */
    busy,
    /** A payment is still awaited in the background, and nothing else is sold meanwhile. */
    isPending,
    /** Leads a guest to the login. */
    buy: (purchase: PointPurchase) => void withDriver(() => start(purchase)),
    sheet: (
      <SelectPayType
        show={!!asking}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        setPayType={({ type }) => {
          choosePayType(type)
          ask(undefined)
          if (asking) pay(asking, type)
        }}
        hidePayType={() => ask(undefined)}
      />
    ),
  }
}
