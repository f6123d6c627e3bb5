import dayjs from 'dayjs'
import type { Hono } from 'hono'
import type { RightsItem } from '../../src/api/machineInfo'
import type { IEquityGroup } from '../../src/api/rights'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Machine, Machines } from '../machines/machines'
import type { WashGoods } from '../orders/washGoods'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'

/** What a member or a merchant's customer may use for a wash. */
export interface Right {
  id: number
  kind: number
  name: string
  payType: number
  /** What it takes off a price: 1 is all. */
  share: number
  stations: number[]
  /** Only the bound car may use it. */
  needsPlate: boolean
  carNo: string
  /** How often the plate may still change; null is no limit. */
  changes: number | null
  washes: number
  /** How long it still lasts. */
  days: number
}

const { ACTIVITY_A0, ACTIVITY_SMOOTH } = enum_micro_pay
const MERCHANT_RIGHTS = 4

const firstRights = (): Right[] => [
  {
    id: 70001,
    kind: 3,
    name: '社区畅洗月卡',
    payType: ACTIVITY_SMOOTH,
    share: 1,
    stations: [102],
    needsPlate: true,
    carNo: '',
    changes: 3,
    washes: 8,
    days: 23,
  },
  {
    id: 70002,
    kind: 2,
    name: '会员自助洗 8 折',
    payType: ACTIVITY_A0,
    share: 0.2,
    stations: [21140],
    needsPlate: false,
    carNo: '',
    changes: null,
    washes: 99,
    days: 166,
  },
  {
    id: 70003,
    kind: 5,
    name: '空港商圈会员 0 元洗',
    payType: ACTIVITY_SMOOTH,
    share: 1,
    stations: [103],
    needsPlate: true,
    carNo: '',
    changes: null,
    washes: 4,
    days: 8,
  },
]

/** What keeps a right from being used for the car with this plate. */
function obstacle(right: Right, plate: string): Pick<RightsItem, 'disableUsedCode' | 'disableUsedReason'> | undefined {
  if (right.washes === 0) return { disableUsedCode: 'USE_TIMES_LIMIT', disableUsedReason: '本期可用次数已用完' }
  if (!right.needsPlate) return undefined
  if (!right.carNo)
    return {
      disableUsedCode: right.kind > MERCHANT_RIGHTS ? 'UN_SEND_OR_UNBOUND' : 'UNBOUND_CAR_NO',
      disableUsedReason: '未绑定车牌',
    }
  if (right.carNo !== plate)
    return { disableUsedCode: 'UN_MATCH_CAR_NO', disableUsedReason: '当前车辆与绑定车牌不一致' }
}

export function addRights(app: Hono, users: Users, { find }: Machines, { priceOf }: WashGoods) {
  const rights = new Map([[20001, firstRights()]])
  const rightsOf = (userId: number) => rights.get(userId) ?? []

  /** The right that an order names, if it may pay for a wash at this machine. */
  function usable(userId: number, id: unknown, machine: Machine, plate: string) {
    const right = rightsOf(userId).find(known => String(known.id) === String(id))
    if (!right?.stations.includes(machine.station.id)) throw new Refusal('该权益不可用于本站点')
    const { disableUsedReason } = obstacle(right, plate) ?? {}
    if (disableUsedReason) throw new Refusal(`权益不可用：${disableUsedReason}`)
    return right
  }

  app.get('/factory/goods/listUserEquitiesToCV2', context => {
    const { deviceNo, count, autoBrand = '' } = context.req.query()
    const machine = find(deviceNo)
    if (!machine) return answer(context, [])
    const price = priceOf(machine, Number(count))
    return answer(
      context,
      rightsOf(users.current(context).id)
        .filter(({ stations }) => stations.includes(machine.station.id))
        .map((right): RightsItem => {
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

  app.get('/point/userEquities/getEquitiesDetailInfoByType', context => {
    const { id: userId, mobile } = users.current(context)
    const payType = context.req.query('type') === '1' ? ACTIVITY_SMOOTH : ACTIVITY_A0
    const at = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD 23:59:59')
    return answer(
      context,
      rightsOf(userId)
        .filter(right => right.payType === payType)
        .map(({ id, kind, name, carNo, days }): IEquityGroup => {
          const owner = { userId, ownerUserId: userId, mobile }
          const time = { startTime: at(days - 31), endTime: at(days), remainDays: days }
          return {
            equitiesInfoVO: { name, equitiesId: kind },
            userEquitiesVOList: [{ id, equitiesId: kind, carNo, ...owner, ...time }],
          }
        }),
    )
  })

  app.post('/point/userEquities/modifyEquitiesCarNo', async context => {
    const { userEquitiesId, carNo } = await context.req.json<{ userEquitiesId: number; carNo: string }>()
    const right = rightsOf(users.current(context).id).find(({ id }) => String(id) === String(userEquitiesId))
    if (!right) throw new Refusal('权益不存在')
    if (!/^\p{Script=Han}[A-Z][A-Z0-9\p{Script=Han}]{5,6}$/u.test(carNo)) throw new Refusal('车牌号格式不正确')
    if (right.carNo && right.carNo !== carNo && right.changes !== null) {
      if (right.changes === 0) throw new Refusal('换绑次数已达上限')
      right.changes--
    }
    right.carNo = carNo
    return answer(context)
  })

  return { rightsOf, usable }
}

export type Rights = ReturnType<typeof addRights>
