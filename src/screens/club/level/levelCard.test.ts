/*
 * Checks how standingOf places a level against the member's own, and how it reports growth. Each
 * row changes one field of a member who is on the level with 30 of 50 points.
 */
import { expect, test } from 'vitest'
import type { IVipLevelInfo } from '@/api/member'
import { standingOf } from './levelCard'

const record = {
  level: 2,
  currentLevel: 2,
  accumulateLevelPoint: 30,
  showPoint: 50,
  distancePoint: 20,
  nextLevel: 3,
  nextLevelName: '黄金级',
  distanceCurrentPoint: 10,
} as IVipLevelInfo

const growth = { now: '30/50', left: '还需 20 成长值晋级为黄金级会员' }

// 80 of 50 would be 160%, so it pins the cap at 100. A goal given as 'max' can't be divided by and
// gives 0, but still shows in the text.
test.each<[Partial<IVipLevelInfo>, object]>([
  [{}, { at: 'own', growth: { ...growth, percent: 60 } }],
  [{ accumulateLevelPoint: 80 }, { at: 'own', growth: { ...growth, now: '80/50', percent: 100 } }],
  [{ showPoint: 'max' }, { at: 'own', growth: { ...growth, now: '30/max', percent: 0 } }],
  [{ nextLevel: 0 }, { at: 'own' }],
  [{ currentLevel: 3 }, { at: 'passed' }],
  [{ currentLevel: 1 }, { at: 'ahead', from: 10 }],
])('a level with %o stands as %o', (change, standing) => {
  expect(standingOf({ ...record, ...change })).toEqual(standing)
})
