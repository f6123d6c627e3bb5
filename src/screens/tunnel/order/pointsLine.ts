/*
 * Words the points row and says whether points can be used; the first hindrance found decides.
 */
import type { OrderPrices } from '@/buying/discounts/orderPrices'
import type { OrderPoints } from '@/buying/discounts/useOrderPoints'

export function pointsLine({ supported, failed, owned, paid }: OrderPoints, prices: OrderPrices) {
  // A missing or zero `baseNum` falls back to 20.
  const fewest = paid.pointRule?.baseNum || 20
  if (!supported) return { text: '该站点不支持使用积分', isUsable: false }
  if (failed) return { text: '加载失败，点击重试', isUsable: false }
  if (owned < fewest) return { text: `满${fewest}积分才可用`, isUsable: false }
  if (!(prices.due > 0)) return { text: '本单0元无需抵用积分', isUsable: false }
  // Even with enough points, the row stays unusable if the prices spend none.
  return { text: `${prices.pointsSpent}积分抵用${prices.pointsWorth}元`, isUsable: prices.pointsSpent > 0 }
}
