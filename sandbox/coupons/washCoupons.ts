/*
 * Makes a single wash coupon for one user, valid from today. The kind of wash picks both the
 * models that the coupon covers and the hint shown with it, so the two can't disagree. The rest
 * comes from the arguments, with defaults for the terms.
 */
import { randomInt } from 'node:crypto'
import { enum_wash_model } from '../../src/constants/products'
import { dateText, inDays } from '../service/dates'
import type { Ticket } from './ticket'

/**
 * These are numbers, whereas the sample coupons write the same codes as strings; a strict
 * comparison between the two fails.
 */
export const CouponKind = { off: 20, rate: 30, free: 40, fixed: 50 } as const

/** `self` are washes that the driver steers; in the others the car stands in the machine or rolls through it. */
const washes = {
  self: { modes: [enum_wash_model.MODEL_A0SELF], hint: '社区自助洗车、机器人洗车可用' },
  machine: {
    modes: [enum_wash_model.MODEL_FAST, enum_wash_model.MODEL_REGULAR, enum_wash_model.MODEL_BETTER],
    hint: '龙门洗车、隧道洗车可用',
  },
}

interface Terms {
  days?: number
  wash?: keyof typeof washes
}

/**
 * Without terms the coupon covers self-service washes for 30 days. The list of models is the
 * shared one from `washes`, not a copy.
 */
export function washCoupon(
  userId: number,
  ticketName: string,
  kind: number,
  value: number,
  { days = 30, wash = 'self' }: Terms = {},
): Ticket {
  const at = (day: number) => dateText(inDays(day))
  // The upper bound is exclusive, so the number has eight digits and is at most 99,999,998.
  const ticketId = randomInt(10_000_000, 99_999_999)
  return {
    ticketId,
    batchNo: `WASH${ticketId}`,
    ticketName,
    typeName: '洗车券',
    ticketType: kind,
    ticketParam1: value,
    ticketStatus: 0,
    washModelList: washes[wash].modes,
    platformTypeList: [1],
    ticketDescribe: washes[wash].hint,
    userId,
    receiveTime: at(0),
    takeEffectTime: at(0),
    invalidTime: at(days),
  }
}
