import type { BayPurchase, IBayOrder } from '@/api/bay'
import { convertToTimestamp } from '@/utils/dates'
import { transFenToYuan } from '@/utils/money'

const wallets = [
  { payType: '2', name: '微信' },
  { payType: '1', name: '支付宝' },
]

/** What went through each wallet, or came back: the empty text for nothing. */
export function amountsText(purchases: BayPurchase[] | null | undefined, field: 'washCarPrice' | 'refundAmount') {
  return wallets
    .map(({ payType, name }) => {
      const own = (purchases ?? []).filter(({ orderPayType }) => String(orderPayType) === payType)
      const fen = own.reduce((sum, purchase) => sum + (Number(purchase[field]) || 0), 0)
      return fen ? `${name}${transFenToYuan(fen)}元` : ''
    })
    .filter(Boolean)
    .join('、')
}

/** How long a bay was used, in whole minutes. */
export function usedTime({ serviceStartTime, serviceEndTime }: IBayOrder) {
  const [start, end] = [serviceStartTime, serviceEndTime].map(convertToTimestamp)
  if (!start || !end) return ''
  const minutes = Math.ceil((end - start) / 60_000)
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}小时` : ''}${minutes % 60}分钟`
}
