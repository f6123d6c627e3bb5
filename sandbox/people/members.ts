/*
 * Answers the two membership level routes from points kept in memory per user. Both find the
 * current user, pass the id to standingOf and shape its result for the app. Spendable and
 * accumulated points are separate numbers, and the level is derived from the accumulated ones on
 * each call instead of being stored. The desk panel writes into the same records, so its changes
 * show in the next answer.
 */
import type { Hono } from 'hono'
import type { SentUserVipInfo, SentVipLevelInfo } from '../../src/api/member'
import { countRights } from '../club/levelRights'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { answer } from '../service/envelope'
import { addLevelPictures, levels, lookOf } from './levels'
import type { Users } from './users'

interface Points {
  /** Can be spent. */
  current: number
  /** Only grows, and decides on the level. */
  accumulated: number
}

export function addMembers(app: Hono, desk: Desk, users: Users) {
  const points = new Map<number, Points>([[20001, { current: 1280, accumulated: 2360 }]])
  // A user without a record gets one with zeros that is stored at once, so callers may change the
  // returned object and the change is kept.
  const pointsOf = (userId: number) => {
    const known = points.get(userId) ?? { current: 0, accumulated: 0 }
    points.set(userId, known)
    return known
  }

  function standingOf(userId: number) {
    const { current, accumulated } = pointsOf(userId)
    // Takes the last level whose start has been reached, so levels must be in ascending order of
    // from. With starts of, say, 0, 1000 and 5000, an accumulated 2360 matches index 1, giving
    // number 2 and the level at 5000 as next.
    const number = levels.findLastIndex(({ from }) => accumulated >= from) + 1
    return { current, accumulated, number, level: levels[number - 1], next: levels[number] }
  }

  app.get('/point/pointLevel/vipInfo', context => {
    const { current, accumulated, number, level, next } = standingOf(users.current(context).id)
    return answer(context, {
      currentPoint: current,
      currentLevel: number,
      currentLevelName: level.name,
      currentShowPoint: next ? String(next.from) : 'max',
      distancePoint: next ? next.from - accumulated : 0,
      nextLevelName: next?.name ?? '',
      vipProductCount: countRights(number),
      unclaimedVipProductCount: 0,
      vipMonthlyCardInfo: level.monthlyCard?.coupons ?? [],
    } satisfies SentUserVipInfo)
  })

  app.get('/point/pointLevel/vipInfos', context => {
    const standing = standingOf(users.current(context).id)
    return answer(
      context,
      levels.map((one, index): SentVipLevelInfo => {
        const { name, from, monthlyCard } = one
        // Undefined for the last level, whose distancePoint then counts towards its own start.
        // Levels already passed would give a negative distance, which is cut off at 0.
        const next = levels[index + 1]
        return {
          level: index + 1,
          vipName: name,
          currentLevel: standing.number,
          currentPoint: standing.current,
          accumulateLevelPoint: standing.accumulated,
          showPoint: next ? String(next.from) : 'max',
          distancePoint: Math.max(0, (next?.from ?? from) - standing.accumulated),
          distanceCurrentPoint: from,
          nextLevel: next ? index + 2 : 0,
          nextLevelName: next?.name ?? '',
          vipCardConfig: JSON.stringify(lookOf(one, index + 1)),
          vipBannerUrl: `/carwash/v4/vip/banner-${index + 1}.svg`,
          skuId: monthlyCard && 6100 + index,
          price: monthlyCard?.price,
          vipMonthlyCardInfo: monthlyCard?.coupons,
        }
      }),
    )
  })

  addLevelPictures(app)
  desk.addPanel('members', {
    title: '会员',
    state: () =>
      [...points].map(([userId, { current, accumulated }]) => ({
        userId,
        等级: standingOf(userId).level.name,
        泡泡: current,
        成长值: accumulated,
      })),
    switches: {
      set: {
        label: '设置泡泡和成长值',
        fields: { userId: '20001', points: 1280, growth: 6000 },
        run: ({ userId, points: current, growth }) =>
          void Object.assign(pointsOf(known(users.users.get(Number(userId)), userId).id), {
            current: Number(current),
            accumulated: Number(growth),
          }),
      },
    },
  })

  return { pointsOf, levelOf: (userId: number) => standingOf(userId).number }
}
