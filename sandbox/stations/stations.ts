import type { Hono } from 'hono'
import type { IMyFactoryItemSource } from '../../src/api/favourites'
import type { Users } from '../people/users'
import { answer } from '../service/envelope'

export interface Station {
  id: number
  name: string
  address: string
  lat: number
  lng: number
  /** Values of `enum_status` and `enum_work_status`. */
  status: number
  workStatus: number
}

const open = { status: 2000, workStatus: 0 }

const stations = (): Station[] => [
  { id: 101, name: '滨江江南大道站', address: '滨江区江南大道 480 号', lat: 30.2092, lng: 120.2121, ...open },
  { id: 102, name: '钱江新城站', address: '上城区富春路 701 号', lat: 30.2489, lng: 120.2105, ...open },
  { id: 103, name: '萧山机场路站', address: '萧山区机场路 1288 号', lat: 30.2275, lng: 120.3411, ...open },
  { id: 21140, name: '西溪湿地旗舰站', address: '西湖区文二西路 803 号', lat: 30.2766, lng: 120.0642, ...open },
]

export function addStations(app: Hono, users: Users) {
  const known = stations()
  const favourites = new Map<number, Set<number>>()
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
    return answer(context, known.filter(({ id }) => mine.has(id)) satisfies IMyFactoryItemSource[])
  })

  return { stations: known }
}
