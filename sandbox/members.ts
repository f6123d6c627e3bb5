/*
 * Answers two membership requests from a table of levels and a map of points per user, kept in
 * memory. The level is never stored: it follows from the accumulated points each time. `pointsOf`
 * is handed back so that other code can work on the same records.
 */
import type { Hono } from 'hono'
import type { IUserVipInfo, IVipLevelInfo } from '../src/api/member'
import { answer } from './envelope'
import type { Users } from './users'

/** Growth that each level starts at, with its colours. */
const levels = [
  { name: '泡泡会员', from: 0, light: '#fff3c4', deep: '#ffd95e' },
  { name: '银泡会员', from: 500, light: '#eef2f7', deep: '#bcc8d8' },
  { name: '金泡会员', from: 2000, light: '#ffe9c2', deep: '#e9b45c' },
  { name: '黑泡会员', from: 6000, light: '#5b5b63', deep: '#26262c' },
]

export function addMembers(app: Hono, users: Users) {
  const points = new Map<number, { current: number; accumulated: number }>([
    [20001, { current: 1280, accumulated: 2360 }],
  ])
  // A user seen for the first time gets a record of zeros, which is stored at once. Callers
  // receive the stored object itself, so changes they make to it last.
  const pointsOf = (userId: number) => {
    const known = points.get(userId) ?? { current: 0, accumulated: 0 }
    points.set(userId, known)
    return known
  }
  // The last threshold that has been reached wins: 2360 gives level 2. Growth must not be
  // negative, since -1 would then come back and name no level.
  const levelOf = (growth: number) => levels.findLastIndex(({ from }) => growth >= from)

  app.get('/point/pointLevel/vipInfo', context => {
    const { current, accumulated } = pointsOf(users.current(context).id)
    const level = levelOf(accumulated)
    // Undefined at the top level, which then reports 'max', a distance of 0 and itself as the next
    // level. With 2360 points the next level starts at 6000, so 3640 are missing.
    const next = levels[level + 1]
    return answer(context, {
      accumulatePoint: accumulated,
      currentPoint: current,
      currentLevel: level,
      currentLevelName: levels[level].name,
      currentLevelIcon: `/pictures/level-${level}.svg`,
      accumulateLevelPoint: levels[level].from,
      currentShowPoint: next ? String(accumulated) : 'max',
      distancePoint: next ? next.from - accumulated : 0,
      nextLevel: next ? level + 1 : level,
      nextLevelName: next?.name ?? '',
      vipProductCount: 0,
      unclaimedVipProductCount: 0,
      vipMonthlyCardInfo: [],
    } satisfies IUserVipInfo)
  })

  app.get('/point/pointLevel/vipInfos', context => {
    const { current, accumulated } = pointsOf(users.current(context).id)
    // Describes each level as seen by the same user. With 2360 points, level 1 has both distances
    // at 0 because level 2 is already reached, while level 3 has no successor and measures both to
    // its own start, giving 3640.
    return answer(
      context,
      levels.map(({ name, from, light, deep }, level): IVipLevelInfo => {
        const next = levels[level + 1]
        return {
          level,
          vipName: name,
          currentLevel: levelOf(accumulated),
          currentPoint: current,
          accumulateLevelPoint: from,
          showPoint: next ? String(next.from) : 'max',
          distancePoint: Math.max(0, (next?.from ?? from) - accumulated),
          distanceCurrentPoint: Math.max(0, from - accumulated),
          nextLevel: next ? level + 1 : level,
          nextLevelName: next?.name ?? '',
          vipIcon: `/pictures/level-${level}.svg`,
          vipBackground: `linear-gradient(180deg, ${light}, #ffffff)`,
          vipCardBackground: `linear-gradient(135deg, ${light}, ${deep})`,
          vipProcessBarBackground: `linear-gradient(90deg, ${light}, ${deep})`,
          vipButtonBackGround: `linear-gradient(90deg, ${deep}, ${deep})`,
          vipFontColor: level === 3 ? '#ffffff' : '#333333',
          vipLineBeforeColor: deep,
          vipLineBackColor: light,
        }
      }),
    )
  })

  return { pointsOf }
}
