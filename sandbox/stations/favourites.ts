/*
 * Keeps favourite station ids per user in memory, with one driver given a full list from the
 * start. Add, remove, check and list calls work on the same sets, and the returned `isFavourite`
 * lets other code read them. The list call joins the ids with the stations passed in and adds the
 * distance from the position in the query.
 */
import type { Hono } from 'hono'
import type { SentFavourite } from '../../src/api/favourites'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { answer } from '../service/envelope'
import type { Station } from './sites'
import { metresTo, positionOf } from './stationRecords'

/**
 * The order here has no effect, since the list call follows the order of `stations`.
 */
const firstFavourites = [102, 101, 21140, 104, 108, 110, 117, 123, 106, 131, 135, 109]

export function addFavourites(app: Hono, users: Users, stations: Station[]) {
  const favourites = new Map([[drivers.林小满.id, new Set(firstFavourites)]])
  const favouritesOf = (userId: number) => {
    const mine = favourites.get(userId) ?? new Set()
    favourites.set(userId, mine)
    return mine
  }

  const collect = '/factory/app/factoryCollect'
  app.get(`${collect}/addFactoryCollect`, context => {
    favouritesOf(users.current(context).id).add(Number(context.req.query('factoryId')))
    return answer(context, true)
  })
  app.get(`${collect}/removeFactoryCollect`, context => {
    favouritesOf(users.current(context).id).delete(Number(context.req.query('factoryId')))
    return answer(context, true)
  })
  app.get(`${collect}/isCollect`, context =>
    answer(context, favouritesOf(users.current(context).id).has(Number(context.req.query('factoryId')))),
  )
  app.get(`${collect}/getUserFactoryCollect`, context => {
    const mine = favouritesOf(users.current(context).id)
    const from = positionOf(context)
    const records = stations
      .filter(({ id }) => mine.has(id))
      .map(({ id, name, address, lat, lng, status, workStatus }): SentFavourite => {
        const distance = metresTo({ lat, lng }, from)
        return { id, name, address, lat, lng, status, workStatus, distance }
      })
    // A user without favourites gets null here, not an empty list.
    return answer(context, records.length ? records : null)
  })

  // Reads the live sets, so a change made through the calls above shows at once.
  return { isFavourite: (userId: number, { id }: Station) => favouritesOf(userId).has(id) }
}
