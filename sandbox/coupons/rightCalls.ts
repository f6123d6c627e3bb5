/*
 * Creates the store of rights, fills it for one sample driver, and answers the app's calls to
 * list, bind, share and claim them. Routes that only show places use seenBy, which includes places
 * bought for others, while binding a plate uses rightsOf, which leaves out places that someone
 * else holds. recordOf turns a stored right into the app's form. The store's functions are
 * returned along with it, so other code works on the same rights.
 */
import type { Hono } from 'hono'
import type { SentPointProduct, SentUsable } from '../../src/api/mall'
import type { SentEquityGroup, SentUserEquity, SentUserEquityDetail } from '../../src/api/rights'
import { chinaTime } from '../../src/utils/dates'
import { getFlatternDistance } from '../../src/utils/gps'
import type { Products } from '../mall/products'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { daysBetween } from '../service/dates'
import { answer, Refusal } from '../service/envelope'
import type { Station } from '../stations/stations'
import { keepRights, type Right } from './ownedRights'

interface Parts {
  users: Users
  stations: Station[]
  products: Products
}

/**
 * One Han character, one capital letter, then five or six more characters, so a plate has seven or
 * eight in all: 浙AD52816 has eight. The u flag is needed for the \p classes.
 */
const PLATE = /^\p{Script=Han}[A-Z][A-Z0-9\p{Script=Han}]{5,6}$/u
const PLATE_RIGHT = 3

export function addRightCalls(app: Hono, { users, stations, products }: Parts) {
  const rights = keepRights()
  const { id } = drivers.林小满
  // Here kind is the key in the table of kinds, which can differ from the kind stored on the
  // right: key 11 below makes a right of kind 1.
  rights.give(id, { kind: 3, days: 23, washes: 8 })
  rights.give(id, { kind: 11, days: 23 })
  rights.give(id, { kind: 2, days: 166 })
  rights.give(id, { kind: 6, days: 8, washes: 4 })
  // The first place gets the plate and the owner as holder; the second stays free, so it can be
  // shared. After the four rights above, the ids are 70005 and 70006, both with purchase 70005.
  rights.give(id, { kind: 5, days: 340, places: 2, plate: '浙AD52816' })

  const recordOf = (right: Right): SentUserEquity => ({
    id: right.id,
    equitiesId: right.kind,
    userId: right.holderId ?? null,
    ownerUserId: right.ownerId,
    carNo: right.carNo,
    // the owner sees only the phone number of another holder
    mobile: right.holderId && right.holderId !== right.ownerId ? users.users.get(right.holderId)?.mobile : '',
    endTime: right.end,
    remainDays: daysBetween(Date.now(), chinaTime(right.end)),
  })

  app.get('/point/userEquities/getEquitiesDetailInfoByType', context => {
    const groups = new Map<number, Right[]>()
    // Places bought together become one group, in the order they were given. For type '2' the
    // sample driver's two places of purchase 70005 arrive as one group with two records.
    for (const right of rights.seenBy(users.current(context).id))
      if (right.list === context.req.query('type'))
        groups.set(right.purchase, [...(groups.get(right.purchase) ?? []), right])
    return answer(
      context,
      [...groups.values()].map(
        (places): SentEquityGroup => ({
          equitiesInfoVO: { name: places[0].name },
          userEquitiesVOList: places.map(recordOf),
        }),
      ),
    )
  })

  // When the catalogue has no product for the code, a partial one is built from the right itself,
  // with its term in days as text in extend1.
  const productOf = ({ productCode, name, end, start }: Right) =>
    products.findByCode(productCode) ??
    ({
      productCode,
      productName: name,
      extend1: String(daysBetween(chinaTime(start), chinaTime(end))),
    } as SentPointProduct)

  app.get('/point/userEquities/getUserEquitiesDetail', context => {
    const { id: userId } = users.current(context)
    const ids = (context.req.query('userEquitiesIds') ?? '').split(',')
    // Ids the user may not see are dropped without a message; the call is refused only when none
    // is left.
    const found = rights.seenBy(userId).filter(right => ids.includes(String(right.id)))
    if (!found.length) throw new Refusal('权益不存在')
    return answer(context, {
      equitiesInfoVO: { name: found[0].name },
      userEquitiesVOList: found.map(recordOf),
      pointProductVO: productOf(found[0]),
    } satisfies SentUserEquityDetail)
  })

  app.post('/point/userEquities/modifyEquitiesCarNo', async context => {
    const { userEquitiesId, carNo } = await context.req.json<{ userEquitiesId: number; carNo: string }>()
    const { id: userId } = users.current(context)
    // An owner can't rebind a place that another driver holds, but can still fill a free one.
    const right = rights.rightsOf(userId).find(known => String(known.id) === String(userEquitiesId))
    if (!right) throw new Refusal('权益不存在')
    if (!PLATE.test(carNo)) throw new Refusal('车牌号格式不正确')
    // The first plate and a repeat of the same plate cost nothing, and null means no limit. With
    // changes at 1, one switch to another plate leaves 0 and the next is refused.
    if (right.carNo && right.carNo !== carNo && right.changes !== null) {
      if (right.changes === 0) throw new Refusal('换绑次数已达上限')
      right.changes--
    }
    // Setting the holder along with the plate makes a free place the owner's own, so it can no
    // longer be shared.
    Object.assign(right, { carNo, holderId: userId })
    return answer(context)
  })

  app.get('/point/userEquities/getEquitiesShareToken', context =>
    answer(context, rights.share(users.current(context).id, context.req.query('userEquitiesId'))),
  )

  app.get('/point/userEquities/receiveEquitiesShare', context => {
    const { id: userId } = users.driver(context)
    return answer(context, rights.claim(userId, context.req.query('token') ?? '').id)
  })

  app.get('/point/userEquities/checkNeedBindPlate', context =>
    answer(context, Number(context.req.query('equitiesId')) === PLATE_RIGHT),
  )

  // The key is the part before the first dash, so both '1-MONTH' and '1' find entry 1. An unknown
  // key gives undefined, which the callers below must allow for.
  const kindOf = (code = '') => rights.kinds[Number(code.split('-')[0])]

  app.get('/point/userEquities/getEquitiesDetailInfoV2', context => {
    const { equitiesId } = context.req.query()
    const mine = rights.rightsOf(users.current(context).id).filter(({ kind }) => String(kind) === equitiesId)
    return answer(context, {
      availableFactoryIds: kindOf(equitiesId)?.stations ?? [],
      userEquitiesVOList: mine.map(recordOf),
    })
  })

  app.get('/point/equitiesInfo/getEquitiesNearestSite', context => {
    const { equitiesId, lat, lng } = context.req.query()
    // Without a position each distance is 0. The sort is stable, so the first matching station in
    // the list is then the answer.
    const distanceTo = (station: Station) =>
      lat && lng ? Math.round(getFlatternDistance(lat, lng, station.lat, station.lng)) : 0
    const [nearest] = stations
      .filter(station => kindOf(equitiesId)?.stations.includes(station.id))
      .map(station => ({ station, distance: distanceTo(station) }))
      .sort((one, other) => one.distance - other.distance)
    if (!nearest) return answer(context, [])
    const { id, name, address } = nearest.station
    const nearestUsableFactory = { id, name, address, distance: nearest.distance }
    return answer(context, [{ nearestUsableFactory } satisfies SentUsable])
  })

  return { ...rights, recordOf }
}
