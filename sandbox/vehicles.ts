/*
 * Serves the car list of the current driver from a map keyed by user id, which is filled when the
 * routes are added.
 */
import type { Hono } from 'hono'
import type { Vehicle } from '../src/api/vehicles'
import { answer } from './envelope'
import type { Users } from './users'

/** The cars that drivers have registered. */
export function addVehicles(app: Hono, users: Users) {
  const vehicles = new Map<number, Vehicle[]>([
    [
      20001,
      [
        { id: 601, autoNo: '浙A36K7M', brandName: '大众', autoSeriesName: '朗逸' },
        { id: 602, autoNo: '浙AD52816', brandName: '比亚迪', autoSeriesName: '宋PLUS' },
      ],
    ],
  ])
  // A driver without an entry gets an empty list, not null.
  app.get('/user/userAuto/get', context => answer(context, vehicles.get(users.current(context).id) ?? []))
}
