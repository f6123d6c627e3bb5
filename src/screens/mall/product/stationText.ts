/*
 * Words the line that tells where a product can be used. A missing position wins over everything
 * else, then rights and coupons part ways.
 */
import type { Usable } from '@/api/mall'
import { Spread } from './reach'
import type { Reach } from './useReach'

type Known = Pick<Reach, 'isRight' | 'isLocated' | 'spread' | 'stationCount'> & { entries: Usable[] }

export function stationText({ isRight, isLocated, entries, spread, stationCount }: Known) {
  if (!isLocated) return { text: '开启定位，发现身边更多洗车优惠', more: '点击去开启' }
  // Entries without a nearest station are skipped, so [{}, 乙站] still names 乙站.
  const station = entries.find(({ nearestUsableFactory }) => nearestUsableFactory)?.nearestUsableFactory
  const text = station ? `附近「${station.name}」可用` : '附近暂无可用站点'
  if (isRight) return { text, more: station && stationCount === 1 ? '点击查看站点位置' : '点击查看更多可用站点' }
  if (!station) return { text, note: '我们会努力持续优化业务，感谢您的支持' }
  return { text, more: spread === Spread.several ? '下滑查看优惠券具体可用站点' : '下滑查看优惠券更多可用站点' }
}
