/*
 * Keeps a list of cars per user in memory and lets the current user read, add and delete their
 * own. Adding and deleting replace the user's array instead of changing it.
 */
import type { Hono } from 'hono'
import { checkAutoNo } from '../../src/utils/plate'
import { answer, Refusal } from '../service/envelope'
import type { Users } from './users'

interface Car {
  id: number
  autoNo: string
  brandName: string
  autoSeriesName: string
}

export function addVehicles(app: Hono, users: Users) {
  const vehicles = new Map<number, Car[]>([
    [
      20001,
      [
        { id: 601, autoNo: '浙A36K7M', brandName: '大众', autoSeriesName: '朗逸' },
        { id: 602, autoNo: '浙AD52816', brandName: '比亚迪', autoSeriesName: '宋PLUS' },
      ],
    ],
  ])
  let lastId = 700
  const vehiclesOf = (userId: number) => vehicles.get(userId) ?? []

  app.get('/user/userAuto/get', context => answer(context, vehiclesOf(users.current(context).id)))

  app.post('/user/userAuto/save', async context => {
    const { id: userId } = users.current(context)
    const { autoNo, brandName, autoSeriesName } = await context.req.json<Omit<Car, 'id'>>()
    // Brought into one form before the format and duplicate checks, so 浙a36k7m counts as 浙A36K7M.
    // Duplicates are looked for among the user's own cars, not across users.
    const plate = autoNo.trim().toUpperCase()
    if (!checkAutoNo(plate).status) throw new Refusal('车牌号格式不正确')
    if (vehiclesOf(userId).some(known => known.autoNo === plate)) throw new Refusal('该车辆已添加')
    // The counter is shared by the users and only grows, so a deleted id isn't used again. The
    // first added car gets 701.
    vehicles.set(userId, [...vehiclesOf(userId), { id: ++lastId, autoNo: plate, brandName, autoSeriesName }])
    return answer(context)
  })

  app.post('/user/userAuto/delete', async context => {
    const { id: userId } = users.current(context)
    const { id } = await context.req.json<Pick<Car, 'id'>>()
    // The id has to be a number, as the text "601" would match nothing. An unknown id leaves the
    // same cars and isn't refused.
    vehicles.set(
      userId,
      vehiclesOf(userId).filter(known => known.id !== id),
    )
    return answer(context)
  })
}
