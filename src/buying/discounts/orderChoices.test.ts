/*
 * Checks which right and which coupon settleDiscounts lets pay for a wash. Each row names what is
 * offered, what the driver has chosen and the pair that must come out. A row that says nothing
 * else has a price of 20, no choices, and the rule that the app adds a coupon to a right that pays
 * only a part.
 */
import { expect, it } from 'vitest'
import type { RightsItem } from '@/api/machineInfo'
import type { OrderCoupon } from '@/models/orderCoupon'
import { type DiscountRules, type OrderChoices, settleDiscounts } from './orderChoices'

/**
 * settleRight drops rights that aren't useful or have no pay type, so both are set here. No row
 * sets isReserved, so isRecommended decides nothing.
 */
const right = (userEquitiesId: number, discountPrice: number) =>
  ({ userEquitiesId, discountPrice, payType: 6004, isUseful: true, isRecommended: true }) as RightsItem
const coupon = (ticketId: string, yuan: number) => ({ ticketId, worth: { kind: 'off', yuan } }) as OrderCoupon

/**
 * Takes 8 of 20 and leaves 12 due, so the app still looks for a coupon.
 */
const PART = right(1, 8)
/**
 * Takes all 20, so nothing is due and the app adds no coupon.
 */
const ALL = right(2, 20)
const FIVE = coupon('five', 5)
/**
 * Worth exactly the default price, which is enough for paysAll (20 >= 20). A right that the app
 * itself picked is then spared.
 */
const FREE = coupon('free', 20)

/**
 * With `rules: {}` instead, a right counts as full payment even if it covers only a part.
 */
const together = { addsCoupon: true }

it.each<{
  who: string
  price?: number
  offered: RightsItem[]
  usable: OrderCoupon[]
  choices?: OrderChoices
  rules?: DiscountRules
  pays: [right?: RightsItem, coupon?: OrderCoupon]
}>([
  { who: 'a right that pays a part, and a coupon', offered: [PART], usable: [FIVE], pays: [PART, FIVE] },
  { who: 'a right that pays all, and no coupon', offered: [ALL], usable: [FREE], pays: [ALL] },
  { who: 'a coupon that pays all, and no right', offered: [PART], usable: [FREE], pays: [undefined, FREE] },
  {
    who: "the driver's own right, whatever a coupon pays",
    offered: [PART],
    usable: [FREE],
    choices: { right: PART },
    pays: [PART, FREE],
  },
  {
    who: "the driver's own coupon that pays all",
    offered: [ALL],
    usable: [FREE],
    choices: { coupon: FREE },
    pays: [undefined, FREE],
  },
  {
    who: 'a right alone where the driver wants no coupon',
    offered: [PART],
    usable: [FREE],
    choices: { coupon: null },
    pays: [PART],
  },
  {
    who: 'a coupon alone where the driver wants no right',
    offered: [PART],
    usable: [FIVE],
    choices: { right: null },
    pays: [undefined, FIVE],
  },
  {
    who: 'nothing where the wash is free',
    price: 0,
    offered: [PART],
    usable: [FREE],
    choices: { right: PART },
    pays: [],
  },
  { who: 'a right alone where they do not go together', offered: [PART], usable: [FREE], rules: {}, pays: [PART] },
])('a wash is paid by $who', ({ price = 20, offered, usable, choices = {}, rules = together, pays }) => {
  const settled = settleDiscounts({ price, offered, usable, choices, ...rules })
  // Reading by index turns a missing entry into undefined, so `pays: []` demands that neither a
  // right nor a coupon pays.
  expect([settled.right, settled.coupon]).toEqual([pays[0], pays[1]])
})
