import { randomInt } from 'node:crypto'
import dayjs from 'dayjs'
import type { ITicket } from '../../src/api/coupons'
import { enum_wash_model } from '../../src/constants/products'

/** What a coupon does to the price: its type and first parameter. */
export const CouponKind = { off: 20, rate: 30, free: 40, fixed: 50 } as const

/** A coupon for the washes that drivers steer themselves. */
export function washCoupon(userId: number, ticketName: string, kind: number, value: number, days = 30): ITicket {
  const at = (day: number) => dayjs().add(day, 'day').format('YYYY-MM-DD HH:mm:ss')
  const ticketId = randomInt(10_000_000, 99_999_999)
  return {
    ticketId,
    batchNo: `WASH${ticketId}`,
    ticketName,
    typeName: '洗车券',
    ticketType: kind,
    ticketParam1: value,
    ticketStatus: 0,
    washModelList: [enum_wash_model.MODEL_A0SELF],
    platformTypeList: [1],
    ticketDescribe: '社区自助洗车、机器人洗车可用',
    userId,
    receiveTime: at(0),
    takeEffectTime: at(0),
    invalidTime: at(days),
  }
}
