/*
 * Writes the amounts and the time used as text for an order. Either text is empty when there is
 * nothing to tell.
 */
import type { BayPurchase, IBayOrder } from '@/api/bayOrders'
import { BayWallet } from '@/constants/bays'
import { priceText } from '@/utils/money'

const wallets = [
  { payType: BayWallet.wechat, name: '微信' },
  { payType: BayWallet.alipay, name: '支付宝' },
]

export function amountsText(purchases: BayPurchase[], field: 'washCarPrice' | 'refundAmount') {
  return wallets
    .map(({ payType, name }) => {
      const own = purchases.filter(({ orderPayType }) => orderPayType === payType)
      const yuan = own.reduce((sum, purchase) => sum + (purchase[field] ?? 0), 0)
      // A wallet whose sum is zero is left out.
      return yuan ? `${name}${priceText(yuan)}元` : ''
    })
    .filter(Boolean)
    .join('、')
}

export function usedTime({ serviceStartTime: start, serviceEndTime: end }: IBayOrder) {
  if (!start || !end) return ''
  // Rounded up before hours are split off: 65.5 minutes become 66, so 1 hour and 6 minutes.
  const minutes = Math.ceil((end - start) / 60_000)
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}小时` : ''}${minutes % 60}分钟`
}
