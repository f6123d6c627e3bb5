/*
 * Decides which rights a user can apply to a wash at a given machine. The listing route shows the
 * rights valid at the machine's station, with what each pays and why it may be blocked, and usable
 * checks a single chosen right and throws if it can't be used. Both ask obstacle, so for the same
 * plate they agree.
 */
import type { Hono } from 'hono'
import type { SentRight } from '../../src/api/machineInfo'
import type { Machine, Machines } from '../machines/machines'
import type { WashGoods } from '../orders/washGoods'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import type { OwnedRights, Right } from './ownedRights'

const MERCHANT_RIGHTS = 4

/**
 * Returns the first problem found, or undefined when the right can be used. Used-up washes come
 * first, so they are reported even for a right that needs no plate.
 */
function obstacle(right: Right, plate: string): Pick<SentRight, 'disableUsedCode' | 'disableUsedReason'> | undefined {
  if (right.washes === 0) return { disableUsedCode: 'USE_TIMES_LIMIT', disableUsedReason: '本期可用次数已用完' }
  if (!right.needsPlate) return undefined
  // Without a plate, a right of kind 5 gets UN_SEND_OR_UNBOUND and one of kind 3 gets
  // UNBOUND_CAR_NO.
  if (!right.carNo)
    return {
      disableUsedCode: right.kind > MERCHANT_RIGHTS ? 'UN_SEND_OR_UNBOUND' : 'UNBOUND_CAR_NO',
      disableUsedReason: '未绑定车牌',
    }
  if (right.carNo !== plate)
    return { disableUsedCode: 'UN_MATCH_CAR_NO', disableUsedReason: '当前车辆与绑定车牌不一致' }
}

export function addRights(
  app: Hono,
  users: Users,
  { rightsOf }: OwnedRights,
  { find }: Machines,
  { priceOf }: WashGoods,
) {
  function usable(userId: number, id: unknown, machine: Machine, plate: string) {
    const right = rightsOf(userId).find(known => String(known.id) === String(id))
    // A right that doesn't exist or isn't the user's is undefined here and gets the same refusal
    // as one for another station.
    if (!right?.stations.includes(machine.station.id)) throw new Refusal('该权益不可用于本站点')
    const { disableUsedReason } = obstacle(right, plate) ?? {}
    if (disableUsedReason) throw new Refusal(`权益不可用：${disableUsedReason}`)
    return right
  }

  app.get('/factory/goods/listUserEquitiesToCV2', context => {
    const { deviceNo, count, skuId, autoBrand = '' } = context.req.query()
    const machine = find(deviceNo)
    if (!machine) return answer(context, [])
    // The discount below is the share of this price that the right pays, rounded to two decimals:
    // 19.9 with a share of 0.2 gives 3.98.
    const price = priceOf(machine, Number(count), skuId)
    return answer(
      context,
      rightsOf(users.current(context).id)
        .filter(({ stations }) => stations.includes(machine.station.id))
        .map((right): SentRight => {
          // Spreading this last adds the code and reason only when there is an obstacle, since
          // spreading undefined adds nothing.
          const against = obstacle(right, autoBrand)
          return {
            equitiesId: right.kind,
            userEquitiesId: right.id,
            equitiesName: right.name,
            payType: right.payType,
            discountPrice: Math.round(price * right.share * 100) / 100,
            isUseful: !against,
            isRecommended: !against,
            isNeedCarNo: right.needsPlate,
            carNo: right.carNo,
            changeTimes: right.changes,
            ...against,
          }
        }),
    )
  })

  return { rightsOf, usable }
}

export type Rights = ReturnType<typeof addRights>
