/*
 * Serves three fixed stations and keeps the favourites of the current user in memory. The user
 * comes from `users.current`, the station from the `factoryId` in the query, and both meet in one
 * map from user id to a set of station ids. The list call turns that set back into station
 * records, and the stations are returned for the caller to use.
 */
import type { Hono } from 'hono'
import type { IMyFactoryItemSource, MaintenanceStatus } from '../src/api/favourites'
import { answer } from './envelope'
import type { Users } from './users'

export interface Station {
  id: number
  name: string
  address: string
  lat: number
  lng: number
}

const stations: Station[] = [
  { id: 101, name: '滨江江南大道站', address: '滨江区江南大道 480 号', lat: 30.2092, lng: 120.2121 },
  { id: 102, name: '钱江新城站', address: '上城区富春路 701 号', lat: 30.2489, lng: 120.2105 },
  { id: 103, name: '萧山机场路站', address: '萧山区机场路 1288 号', lat: 30.2275, lng: 120.3411 },
]

export function addStations(app: Hono, users: Users) {
  const favourites = new Map<number, Set<number>>()
  // Stores a new set before handing it out; otherwise `add` would change a set that the map
  // doesn't hold.
  const favouritesOf = (userId: number) => {
    const known = favourites.get(userId) ?? new Set()
    favourites.set(userId, known)
    return known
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
    // Goes through the stations, not the set, so the order is that of the list: adding 103 and
    // then 101 gives 101, 103.
    return answer(
      context,
      stations
        .filter(({ id }) => mine.has(id))
        .map(
          ({ id, name, address, lat, lng }): IMyFactoryItemSource => ({
            id,
            name,
            address,
            lat,
            lng,
            status: 2000,
            workStatus: 0,
          }),
        ),
    )
  })

  app.get('/factory/zeroFactoryInfo/getMaintenanceStatus', context =>
    answer(context, {
      factoryStatus: 2000,
      factoryWorkStatus: 0,
      deviceBusinessStatus: 2000,
    } satisfies MaintenanceStatus),
  )

  return { stations }
}
