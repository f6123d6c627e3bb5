/*
 * Lists what a driver rates and turns a stored rating into rows to show. The names here take
 * precedence over stored ones, which serve for unknown keys; a missing value becomes 0.
 */
import type { IBayOrder } from '@/api/bayOrders'

export const scoreItems = [
  { key: 'washPrice', name: '洗车价格' },
  { key: 'waterPressure', name: '冲洗水压' },
  { key: 'foamEffect', name: '泡沫效果' },
]

/** A rating whose scores can't be read gets no stars. */
export function scoresOf(rating: IBayOrder['ksOrderEvaluation']) {
  const scores = rating?.scoreContent.length ? rating.scoreContent : scoreItems.map(item => ({ ...item, val: 0 }))
  return scores.map(({ key, name, val: value = 0 }) => {
    const known = scoreItems.find(item => item.key === key)
    return { key, name: known?.name ?? name, value }
  })
}
