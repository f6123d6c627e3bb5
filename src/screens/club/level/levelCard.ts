import type { IVipLevelInfo } from '@/api/member'

/** Where the member stands on the way to the next level. */
interface Growth {
  now: string
  left: string
  /** Per cent; 0 where it can't be told. */
  percent: number
}

type Standing = { at: 'own'; growth?: Growth } | { at: 'passed' } | { at: 'ahead'; from: number }

/** How a level stands to the member's own. */
export function standingOf(record: IVipLevelInfo): Standing {
  const [level, own] = [Number(record.level), Number(record.currentLevel)]
  if (own > level) return { at: 'passed' }
  if (own < level) return { at: 'ahead', from: record.distanceCurrentPoint }
  if (!Number(record.nextLevel)) return { at: 'own' }
  const { accumulateLevelPoint, showPoint, distancePoint, nextLevelName } = record
  const percent = (accumulateLevelPoint / Number(showPoint)) * 100
  return {
    at: 'own',
    growth: {
      now: `${accumulateLevelPoint}/${showPoint}`,
      left: `还需 ${distancePoint} 成长值晋级为${nextLevelName}会员`,
      percent: Number.isFinite(percent) ? Math.min(100, percent) : 0,
    },
  }
}
