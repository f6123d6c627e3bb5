/*
 * Registers the calls that list, describe and forecast stations. A call reads the caller's
 * position from the query or the body, picks stations by state or favourites, sorts them by
 * distance and hands them to the record builders in stationRecords. Stations, users and favourites
 * come in from outside, so changes made there show in the next reply. Without a position the lists
 * keep their given order.
 */
import type { Hono } from 'hono'
import type { SentNearStation } from '../../src/api/stationFinder'
import type { SentDeviceSettings, SentQueuePage, SentQueues } from '../../src/api/stations'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { answer, decline, orNull } from '../service/envelope'
import { isFree } from './queues'
import { servicesOf } from './services'
import type { Station } from './sites'
import {
  callerAt,
  detail,
  introduction,
  isInBusiness,
  listRecord,
  metresTo,
  openInfo,
  opensSoon,
  type Point,
  positionOf,
  queueRecord,
} from './stationRecords'

interface Parts {
  users: Users
  stations: Station[]
  find: (id: unknown) => Station | undefined
  isFavourite: (userId: number, station: Station) => boolean
}

/**
 * Maps a user id to the id of the station that user visits most.
 */
const usedMost: Record<number, number> = { [drivers.林小满.id]: 102 }

const CITY = 60_000
const KMH = 28
/**
 * Seconds for a way 1.3 times the measured distance at 28 km/h; 3.6 turns km/h into metres per
 * second. For 1000 metres that is 4680 / 28, rounded to 167.
 */
const drivingTime = (metres: number) => Math.round((metres * 1.3 * 3.6) / KMH)

/**
 * `toSorted` works on a copy, so the shared list keeps its order. Without a position the very same
 * array comes back.
 */
export const nearestFirst = (stations: Station[], from?: Point) =>
  from ? stations.toSorted((one, other) => (metresTo(one, from) ?? 0) - (metresTo(other, from) ?? 0)) : stations

export function addStationCalls(app: Hono, { users, stations, find, isFavourite }: Parts) {
  const factory = '/factory/app/factory'

  app.get(`${factory}/list/status`, context => {
    const from = positionOf(context)
    // Any status other than 1000, or none, gives the rest, including stations that have closed for
    // good.
    const wanted = stations.filter(context.req.query('status') === '1000' ? opensSoon : station => !opensSoon(station))
    return answer(context, orNull(nearestFirst(wanted, from).map(station => listRecord(station, from))))
  })
  app.get(`${factory}/getOrderlyFactoryList`, context => {
    const from = positionOf(context)
    const open = nearestFirst(stations.filter(isInBusiness), from)
    return answer(
      context,
      open.map(station => ({ name: station.name, distance: String(metresTo(station, from) ?? '') })),
    )
  })

  // this call sends ids as text
  app.get('/activity/businessGroup/getRelationIdList', context => {
    const group = Number(context.req.query('groupId'))
    // Group 6 leaves 2 when divided by 4 and so gets 102, 106, 110 and so on. A group of 0 or one
    // that isn't a number gets null.
    return answer(context, group ? stations.filter(({ id }) => id % 4 === group % 4).map(({ id }) => String(id)) : null)
  })

  // Registers a call about one station: it looks up `factoryId`, declines an unknown one and
  // passes the station and the caller's position to `of`.
  const tell = (path: string, of: (station: Station, from?: Point) => unknown) =>
    app.get(path, context => {
      const station = find(context.req.query('factoryId'))
      return station ? answer(context, of(station, positionOf(context))) : decline(context, '站点不存在')
    })
  tell(`${factory}/queryById`, introduction)
  tell(`${factory}/queryByIdV2`, detail)
  tell(`${factory}/getItemsAndOpenById`, openInfo)
  tell(`${factory}/getDistanceToFactory`, (station, from) => String(metresTo(station, from) ?? '--'))
  tell('/factory/goods/getFactoryGoodsDetailInfo', station => ({ goodsSkuVOs: servicesOf(station) }))
  tell('/factory/factoryDeviceSet/findFactoryDeviceSetByType', ({ dryPause }) =>
    dryPause ? ([{ type: 4, status: 0, param1: dryPause[0], param2: dryPause[1] }] satisfies SentDeviceSettings) : null,
  )

  app.post(`${factory}/queuingSituationFactoryList`, async context => {
    const { size, current, isCollect, ...query } = await context.req.json()
    const [from, { id }] = [callerAt(query), users.current(context)]
    const mine = (station: Station) => isFavourite(id, station)
    // Favourites are listed in whatever state they are; the general list leaves out stations that
    // have closed or open soon.
    const found = nearestFirst(stations.filter(isCollect ? mine : isInBusiness), from)
    // Pages count from 1: page 2 of size 10 takes positions 10 to 19, and a page past the end is
    // empty.
    const page = found.slice((current - 1) * size, current * size)
    // The usual station goes only with the first page of the general list.
    const common = !isCollect && current === 1 && find(usedMost[id])
    return answer(context, {
      factoryInfoList: page.map(station => queueRecord(station, from, mine(station))),
      mostCommonlyUsedFactory: common ? queueRecord(common, from, mine(common)) : null,
    } satisfies SentQueuePage)
  })
  app.post(`${factory}/orderCountByTimeSlots`, async context => {
    const { factoryIds } = await context.req.json<{ factoryIds: unknown[] }>()
    // Unknown ids are dropped, so the reply has no key for them.
    const known = factoryIds.map(find).filter(station => station !== undefined)
    // The position in the array is the number of hours from now, not the hour of the day.
    const forecast = (station: Station) =>
      Array.from({ length: 24 }, (_, hour) => ({ factoryFree: isFree(station, hour) ? 1 : 0 }))
    return answer(context, Object.fromEntries(known.map(one => [one.id, forecast(one)])) satisfies SentQueues)
  })
  app.post(`${factory}/getNearFactory`, async context => {
    const { size, current, ...query } = await context.req.json()
    const from = callerAt(query)
    // Cutting the page before the distance limit loses no near station, because the far ones are
    // sorted to the end. Without a position the distance counts as 0 and passes the limit.
    const near = nearestFirst(stations.filter(isInBusiness), from).slice((current - 1) * size, current * size)
    const records = near
      .map(station => ({ station, distance: metresTo(station, from) ?? 0 }))
      .filter(({ distance }) => distance < CITY)
      .map(
        ({ station, distance }): SentNearStation => ({
          id: station.id,
          name: station.name,
          address: station.address,
          distance: String(distance),
          distanceTime: drivingTime(distance),
          leisureStatus: isFree(station) ? 1 : 0,
        }),
      )
    return answer(context, orNull(records))
  })
}
