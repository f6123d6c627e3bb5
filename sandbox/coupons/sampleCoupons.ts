/*
 * Makes the ready-made coupons of the sandbox and numbers them. Each sample states just what sets
 * it apart, `blank` holds the shared defaults, and `issue` lays the one over the other and adds
 * the numbers. The validity dates are worked out once, when the module loads, while the numbers
 * come from one counter that `issue` and `sampleCoupons` share.
 */
import { enum_wash_channel, enum_wash_model } from '../../src/constants/products'
import { endOfDay, startOfDay } from '../service/dates'
import type { Ticket } from './ticket'

const { MODEL_FAST, MODEL_REGULAR, MODEL_BETTER } = enum_wash_model

/** In whole days, counted from today. */
export function valid(from: number, to: number) {
  // One start serves as both the time of receipt and the time of effect, so a sample with
  // `valid(12, 42)` also counts as received twelve days from now.
  const start = startOfDay(from)
  return { receiveTime: start, takeEffectTime: start, invalidTime: endOfDay(to) }
}

/**
 * A sample's own keys win over these, even a key set to undefined: the gift coupon uses that to
 * drop the list of wash models.
 */
const blank: Ticket = {
  typeName: '洗车券',
  ticketStatus: 0,
  usableStatus: 1,
  washModelList: [MODEL_FAST, MODEL_REGULAR, MODEL_BETTER],
  platformTypeList: [enum_wash_channel.APP, enum_wash_channel.WECHAT],
  ...valid(0, 30),
}

/**
 * What `ticketParam1` means depends on `ticketType`. For '30' it is the share taken off, so 0.15
 * is the 8.5 折 coupon; for '10' it is the amount to reach, with the reduction in `ticketParam2`;
 * for '50' it is the price itself.
 */
const samples: Ticket[] = [
  { ticketName: '洗车立减券', ticketType: '20', ticketParam1: 5 },
  {
    ticketName: '满 30 减 8 洗车券',
    ticketType: '10',
    ticketParam1: 30,
    ticketParam2: 8,
    useTimeDTO: { startTime: '10:00', endTime: '17:00' },
  },
  {
    ticketName: '水蜡精洗 8.5 折券',
    ticketType: '30',
    ticketParam1: 0.15,
    washModelList: [MODEL_BETTER],
    ...valid(-28, 2),
  },
  { ticketName: '9.9 元快洗券', ticketType: '50', ticketParam1: 9.9, washModelList: [MODEL_FAST] },
  { ticketName: '新站体验券', ticketType: '40', screenType: 13, factoryName: '钱江新城站' },
  { ticketName: '汽车香氛兑换券', typeName: '礼品券', ticketType: '40', useType: 2, washModelList: undefined },
  {
    ticketName: '周年庆洗车券',
    ticketType: '20',
    ticketParam1: 10,
    usableStatus: 0,
    unusableList: [{ msg: '未到使用时间' }],
    ...valid(12, 42),
  },
  { ticketName: '洗车立减券', ticketType: '20', ticketParam1: 3, ticketStatus: 1, ...valid(-40, -10) },
  { ticketName: '免费快洗券', ticketType: '40', ticketStatus: 1, ...valid(-70, -40) },
  { ticketName: '雨后洗车 7 折券', ticketType: '30', ticketParam1: 0.3, ticketStatus: 2, ...valid(-60, 5) },
  { ticketName: '洗车立减券', ticketType: '20', ticketParam1: 5, ticketStatus: 3, ...valid(-90, -60) },
]

/**
 * Raised before use, so the first coupon gets 7000001.
 */
let lastId = 7_000_000

/**
 * The numbers come last so that they replace any in the ticket. The copy is shallow: coupons
 * issued from the same sample or defaults share their lists, so replace a list rather than change
 * it in place.
 */
export const issue = (ticket: Ticket): Ticket => {
  const ticketId = ++lastId
  return { ...blank, ...ticket, ticketId, batchNo: `T${ticketId}` }
}

/**
 * Every call gives new objects with new numbers, in the order of the samples.
 */
export const sampleCoupons = () => samples.map(issue)
