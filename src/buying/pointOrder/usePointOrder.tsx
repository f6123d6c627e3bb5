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
  /** Names what is bought. After a reload, the page finds its purchase by this name. */
  subject: string
  tenantId?: string | null
  onDelivered: (order: IPointOrder) => void
  /** Called when the service refuses the order: the price or the driver's points on the screen may be wrong. */
  onRefused?: () => void
}

const isGift = (order: IPointOrderCommand): order is GiftOrderCommand => 'giftInfoCommand' in order

async function place(order: IPointOrderCommand) {
  const answer = await (isGift(order) ? createGiftOrderApi(order) : createOrder(order))
  const { data } = answer
  return { ...answer, data: data && { orderId: data.id, payInfo: data.cashPayResponse, type: order.payType } }
}

/** Without `payInfo`, there is nothing left to pay. */
const payWhatIsLeft: WayToPay = async order => (order.payInfo ? payByWallet(order) : 'sent')

/** The subject of a gift: after the payment, its buyer comes to the page that gives it away. */
export const GIFT = 'gift'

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

/** Buys goods for money, points or both. The page has to draw `sheet`, in which the driver chooses a wallet. */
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

  // after a reload, the answer to the last order can't come any more, so the app looks for that order
  const takeUp = useLatest(() => {
    if (spending.isOpen()) buy(() => Promise.reject(NO_RECORD), paidWithOrder)
  })
  useEffect(() => void (userId && subject && takeUp()), [userId, subject, takeUp])

  function pay(purchase: PointPurchase, channel: number) {
    const order = pointOrderOf(purchase, channel)
    if (!order) return showToast('商品信息还没有加载，请稍后再试')
    const create = async () => {
      // if the order also costs money, the service takes no points before the payment
      spending.forget()
      if (order.payPrice === 0 && order.payPoint > 0) await spending.begin(order.payPoint)
      const answer = await place(order)
      // an answer may lack the order that has taken the points: then it has to be found like that of a lost answer
      if (answer.data || !succeeded(answer)) spending.forget()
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
    busy,
    isPending,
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
