/*
 * Registers the routes of an invented town map: tiles, driving directions, place suggestions,
 * station search and route plans. Coordinates arrive as text, become points through `pointOf`,
 * pass through the street and place helpers, and leave in the shape that each reply type demands.
 * The only state is `plans`, which the switches of the desk panel set and the route plan reads on
 * each request.
 */
import type { Hono } from 'hono'
import type { SentDirections, SentMapPlace, SentRoutePlan, SentSearchResult } from '../../src/api/stationFinder'
import type { Desk } from '../desk/desk'
import { answer } from '../service/envelope'
import type { Station } from '../stations/sites'
import { nearestFirst } from '../stations/stationCalls'
import { isInBusiness, metresTo, positionOf } from '../stations/stationRecords'
import { findPlaces } from './places'
import { drive, type Point } from './streets'
import { drawTile } from './tile'

const SUGGESTIONS = 10
/** In metres: how far from the route a station may lie. */
const DETOUR = 900

/**
 * Longitude comes first unless told otherwise: "120.1,30.2" gives lng 120.1 and lat 30.2, and with
 * `latitudeFirst` the same text would swap the two.
 */
const pointOf = (text = '', latitudeFirst = false): Point => {
  const [one, other] = text.split(',').map(Number)
  return latitudeFirst ? { lat: one, lng: other } : { lat: other, lng: one }
}

const textOf = (points: Point[]) => points.map(({ lat, lng }) => `${lng.toFixed(6)},${lat.toFixed(6)}`).join(';')
/**
 * One step for each leg. A leg starts on the point where the previous one ended, so the polylines
 * join without gaps.
 */
const stepsOf = (legs: Point[][]) => legs.map(points => ({ polyline: textOf(points) }))

/**
 * `findPlaces` answers in grid order, so the sort has to come before the cut, or near places could
 * be lost.
 */
const suggest = (keyword: string, around: Point): SentMapPlace[] =>
  findPlaces(keyword, around)
    .map(({ id, name, address, lat, lng }) => {
      const _distance = metresTo({ lat, lng }, around)
      return { id, title: name, address, location: { lat, lng }, _distance }
    })
    .sort((one, other) => (one._distance ?? 0) - (other._distance ?? 0))
    .slice(0, SUGGESTIONS)

const logo =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 50 15"><text x="1" y="12" font-size="12" font-weight="700" fill="#4a6fa5" stroke="#fff" stroke-width="2.500" paint-order="stroke" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">小镇地图</text></svg>'

export function addMap(app: Hono, desk: Desk, stations: Station[]) {
  let plans = 'fine'

  app.get('/map/:z{[0-9]+}/:x{[0-9]+}/:tile{[0-9]+\\.svg}', context => {
    // `parseInt` stops at the dot, so "12.svg" gives 12 where `Number` would give NaN.
    const { z, x, tile } = context.req.param()
    // A tile depends on nothing but its three numbers, so a client may keep it for a day.
    return context.body(drawTile(Number(z), Number(x), Number.parseInt(tile, 10)), 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'max-age=86400',
    })
  })

  app.get('/map/logo.svg', context => context.body(logo, 200, { 'content-type': 'image/svg+xml' }))

  app.get('/v3/direction/driving', context => {
    const { origin, destination } = context.req.query()
    return context.json({
      route: { paths: [{ steps: stepsOf(drive(pointOf(origin), pointOf(destination))) }] },
    } satisfies SentDirections)
  })

  app.get('/factory/thirdApi/location', context => {
    const { keyword = '', location } = context.req.query()
    // This route takes latitude first, unlike the driving route.
    return answer(context, { list: suggest(keyword, pointOf(location, true)) })
  })

  app.get('/factory/app/factory/getFactoryAndGeoSpot', context => {
    const { keyword = '', size } = context.req.query()
    const from = positionOf(context)
    // An empty keyword is contained in every name, so it matches all stations.
    const matches = stations.filter(({ name, address }) => name.includes(keyword) || address.includes(keyword))
    const records = nearestFirst(matches, from)
      .slice(0, Number(size))
      .map(station => {
        const { id, name, address } = station
        return { factoryId: id, name, address, distance: String(metresTo(station, from) ?? '') }
      })
    // Suggestions are ranked by distance and thus need a position. A `size` above ten still gives
    // ten at most.
    const list = from ? suggest(keyword, from).slice(0, Number(size)) : []
    // `count` covers all matches, also those that `size` cut off.
    return answer(context, {
      count: matches.length,
      appHomeFactoryInfoVOList: records.length ? records : null,
      gaodeSuggestion: list.length ? { list } : null,
    } satisfies SentSearchResult)
  })

  app.get('/factory/app/factory/routePlan', context => {
    const { origin, destination } = context.req.query()
    const legs = drive(pointOf(origin), pointOf(destination))
    const way = legs.flat()
    // Distance is taken to the points of the way, not to the lines between them. That works
    // because `along` sets points roughly 200 metres apart, well below `DETOUR`. A station with
    // unknown distance counts as exactly `DETOUR` and fails the strict comparison.
    const nearby = stations.filter(
      station => isInBusiness(station) && way.some(point => (metresTo(station, point) ?? DETOUR) < DETOUR),
    )
    const isEmpty = plans === 'empty'
    return answer(context, {
      nearbyFactories: isEmpty
        ? []
        : nearby.map(({ id, lat, lng, factoryType }) => ({ factoryId: String(id), lat, lng, factoryType })),
      steps: isEmpty ? [] : stepsOf(legs),
    } satisfies SentRoutePlan)
  })

  desk.addPanel('map', {
    title: '地图与路线',
    state: () => ({ 沿途站点: plans === 'empty' ? '没有' : '正常' }),
    switches: {
      empty: {
        label: '路线规划没有结果',
        run: () => {
          plans = 'empty'
        },
      },
      fine: {
        label: '路线规划恢复',
        run: () => {
          plans = 'fine'
        },
      },
    },
  })
}
