import type { IVipLevelInfo } from '@/api/member'

/** Where the member stands on the way to the next level. */
interface Growth {
  now: string
  left: string
  /** Per cent; 0 where it can't be told. */
  percent: number
}

type Standing = { at: 'own'; growth?: Growth } | { at: 'passed' } | { at: 'ahead'; from?: number }

/** How a level stands to the member's own. */
export function standingOf(record: IVipLevelInfo): Standing {
  const { level = 0, currentLevel: own = 0, nextLevel, nextLevelName } = record
  if (own > level) return { at: 'passed' }
  if (own < level) return { at: 'ahead', from: record.distanceCurrentPoint }
  const { accumulateLevelPoint: grown, showPoint: goal, distancePoint: missing } = record
  if (!nextLevel || grown === undefined || missing === undefined) return { at: 'own' }
  return {
    at: 'own',
    growth: {
      now: `${grown}/${goal ?? '--'}`,
      left: `还需 ${missing} 成长值晋级为${nextLevelName}会员`,
      percent: typeof goal === 'number' && goal > 0 ? Math.min(100, (grown / goal) * 100) : 0,
    },
  }
}
