import { randomUUID } from 'node:crypto'
import { enum_micro_pay } from '../../src/constants/payment'
import { endOfDay, startOfDay } from '../service/dates'
import { Refusal } from '../service/envelope'

/** A right can have several places, one for each car. Each place is a record like this. */
export interface Right {
  id: number
  /** Places that were bought together have the same number. */
  purchase: number
  kind: number
  name: string
  productCode: string
  /** Unlimited washes, or self-service washes. */
  list: '1' | '2'
  ownerId: number
  /** Without a holder, the place is free. */
  holderId?: number
  payType: number
  /** The part of the price that the right pays; 1 is all of it. */
  share: number
  stations: number[]
  needsPlate: boolean
  carNo: string
  /** How often the plate can still be changed; null means without limit. */
  changes: number | null
  washes: number
  start: string
  end: string
}

type Terms = Pick<Right, 'kind' | 'name' | 'productCode' | 'list' | 'share' | 'stations' | 'needsPlate' | 'changes'>

const { ACTIVITY_A0, ACTIVITY_SMOOTH } = enum_micro_pay

const kinds: Record<number, Terms> = {
  1: {
    kind: 1,
    name: '畅洗月卡',
    productCode: '1-MONTH',
    list: '1',
    share: 1,
    stations: [101, 102, 103],
    needsPlate: true,
    changes: 1,
  },
  2: {
    kind: 2,
    name: '会员自助洗 8 折',
    productCode: '2-SELF',
    list: '2',
    share: 0.2,
    stations: [21140],
    needsPlate: false,
    changes: null,
  },
  11: {
    kind: 1,
    name: '四季青畅洗月卡',
    productCode: '1-MONTH',
    list: '1',
    share: 1,
    stations: [106],
    needsPlate: true,
    changes: 3,
  },
  12: {
    kind: 2,
    name: '龙门畅洗卡',
    productCode: '2-GANTRY',
    list: '1',
    share: 1,
    stations: [104],
    needsPlate: true,
    changes: 2,
  },
  13: {
    kind: 6,
    name: '龙门会员 6 折',
    productCode: '6-GANTRY',
    list: '2',
    share: 0.4,
    stations: [104],
    needsPlate: false,
    changes: null,
  },
  3: {
    kind: 3,
    name: '社区畅洗月卡',
    productCode: '3-PLATE',
    list: '2',
    share: 1,
    stations: [102],
    needsPlate: true,
    changes: 3,
  },
  5: {
    kind: 5,
    name: '西溪里自助洗会员',
    productCode: '5-XIXI',
    list: '2',
    share: 1,
    stations: [21140],
    needsPlate: true,
    changes: 2,
  },
  6: {
    kind: 6,
    name: '空港商圈会员 0 元洗',
    productCode: '6-AIRPORT',
    list: '2',
    share: 1,
    stations: [103],
    needsPlate: true,
    changes: null,
  },
}

interface Given {
  kind: number
  days: number
  /** A single place belongs to the buyer. Of several, each is free until it gets a plate or is given away. */
  places?: number
  /** For the first place. */
  plate?: string
  washes?: number
}

export function keepRights() {
  const rights: Right[] = []
  const tokens = new Map<string, Right>()
  let lastId = 70_000

  function give(ownerId: number, { kind, days, places = 1, plate = '', washes = 99 }: Given) {
    const terms = kinds[kind]
    if (!terms) throw new Refusal('权益不存在')
    const purchase = lastId + 1
    const made = Array.from({ length: places }, (_, place): Right => {
      lastId += 1
      return {
        ...terms,
        id: lastId,
        purchase,
        ownerId,
        holderId: places === 1 || (place === 0 && plate) ? ownerId : undefined,
        payType: kind === 2 ? ACTIVITY_A0 : ACTIVITY_SMOOTH,
        carNo: place === 0 ? plate : '',
        washes,
        start: startOfDay(0),
        end: endOfDay(days),
      }
    })
    rights.push(...made)
    return made
  }

  const find = (id: unknown) => rights.find(known => String(known.id) === String(id))

  /** Makes a token that gives a free place to the first driver who brings it. */
  function share(userId: number, id: unknown) {
    const right = find(id)
    if (right?.ownerId !== userId || right.holderId) throw new Refusal('该车牌余位已被使用，请刷新后查看')
    const token = randomUUID()
    tokens.set(token, right)
    return token
  }

  function claim(userId: number, token: string) {
    const right = tokens.get(token)
    if (!right || right.holderId) throw new Refusal('该权益已被领取')
    if (right.ownerId === userId) throw new Refusal('不能领取自己赠送的权益')
    tokens.delete(token)
    right.holderId = userId
    return right
  }

  return {
    kinds,
    give,
    take: (right: Right) => void rights.splice(rights.indexOf(right), 1),
    find,
    share,
    claim,
    rightsOf: (userId: number) => rights.filter(({ holderId, ownerId }) => (holderId ?? ownerId) === userId),
    /** Also the places that the driver has bought for others. */
    seenBy: (userId: number) => rights.filter(({ holderId, ownerId }) => holderId === userId || ownerId === userId),
  }
}

export type OwnedRights = ReturnType<typeof keepRights>
