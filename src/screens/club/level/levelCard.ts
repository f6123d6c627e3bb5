/*
 * Works out how a level relates to the member's own, and the growth towards the next one where it
 * applies.
 */
import type { IVipLevelInfo } from '@/api/member'

interface Growth {
  now: string
  left: string
  /** In per cent; 0 if the service doesn't say enough to calculate it. */
  percent: number
}

type Standing = { at: 'own'; growth?: Growth } | { at: 'passed' } | { at: 'ahead'; from?: number }

/**
 * The level numbers decide first, and a missing one counts as 0.
 */
export function standingOf(record: IVipLevelInfo): Standing {
  const { level = 0, currentLevel: own = 0, nextLevel, nextLevelName } = record
  if (own > level) return { at: 'passed' }
  if (own < level) return { at: 'ahead', from: record.distanceCurrentPoint }
  const { accumulateLevelPoint: grown, showPoint: goal, distancePoint: missing } = record
  // At the top there is no next level (0 or missing), so no growth is given; a growth of 0 points
  // still counts.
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
