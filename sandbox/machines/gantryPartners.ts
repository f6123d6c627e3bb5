/*
 * Simulates the partners that sell washes at gantries: the oil company, the bank and the wallet
 * whose coupons some stations take. The partner is stored on the machine, while bank card, right
 * and coupons belong to the latest driver. Routes and offer read what the desk options have set,
 * so a choice shows in the next answer.
 */
import type { Hono } from 'hono'
import type { SentCouponGroup } from '../../src/api/couponGroups'
import type { SentPartner } from '../../src/api/partnerUsers'
import { enum_micro_pay, enum_third_pay_type } from '../../src/constants/payment'
import type { BankRight } from '../coupons/bankRight'
import type { OwnedRights } from '../coupons/ownedRights'
import type { Ticket } from '../coupons/ticket'
import type { Users } from '../people/users'
import { answer } from '../service/envelope'
import type { Option } from './machineOptions'
import type { Machine, Machines } from './machines'

interface Parts {
  users: Users
  machines: Machines
  bank: BankRight
  ownedRights: OwnedRights
  couponsOf: (userId: number) => Ticket[]
}

const { THIRD_PAY_F6, THIRD_PAY_CCB } = enum_third_pay_type
const { TICKET_PAY_ZYHK } = enum_micro_pay
const UNUSED = 0

export function addGantryPartners(app: Hono, { users, machines, bank, ownedRights, couponsOf }: Parts) {
  const isGantry = ({ kind }: Machine) => kind === 'gantry'
  // Both ids are turned into strings, because the route passes query text and offer passes a
  // number. With several gantries at a station, the first one decides.
  const atStation = (factoryId: unknown) =>
    machines.machines.find(machine => isGantry(machine) && String(machine.station.id) === String(factoryId))
  const sellsOil = (machine?: Machine) => machine?.partner === 'oil' || machine?.partner === 'oilCoupon'
  // A coupon without a code doesn't count, nor does one whose status has moved on from unused.
  const isOil = ({ qrCode, ticketStatus }: Ticket) => !!qrCode?.startsWith('CNPC') && ticketStatus === UNUSED

  app.get('/factory/thirdCompanyFactory/getTradeByDeviceNo', context => {
    const machine = machines.find(context.req.query('deviceNo'))
    if (!machine || !isGantry(machine)) return answer(context, [])
    const isAlipay = machine.partner === 'alipay' || machine.partner === 'night'
    // Every gantry lists CCB, and only those with partner alipay or night add F6. So night gives
    // two entries and oil gives one.
    return answer(context, [THIRD_PAY_CCB, ...(isAlipay ? [THIRD_PAY_F6] : [])])
  })
  app.get('/third/thirdCompanyFactory/thirdList', context => {
    if (!sellsOil(atStation(context.req.query('factoryId')))) return answer(context, [])
    const partner = { companyCode: 'BJCNPC', thirdPayType: String(TICKET_PAY_ZYHK), thirdUserId: 'cnpc-1' }
    return answer(context, [partner] satisfies SentPartner[])
  })

  const partner: Option = {
    label: '合作方',
    choices: { none: '无', oil: '油站价', oilCoupon: '油站价+券', alipay: '仅支付宝', night: '仅支付宝（夜间）' },
    get: machine => machine.partner ?? 'none',
    set(machine, value) {
      machine.partner = value === 'none' ? undefined : (value as Machine['partner'])
      const coupons = couponsOf(users.latestDriver())
      // Choosing this again adds no second coupon while an unused one is left. The push relies on
      // couponsOf returning the driver's own list, since offer looks there for the coupon.
      if (value === 'oilCoupon' && !coupons.some(isOil))
        coupons.push({
          qrCode: `CNPC${Date.now()}`,
          ticketName: '油站洗车券',
          thirdTicketType: 1,
          discountType: 1,
          money: 6,
          ticketStatus: UNUSED,
        } as Ticket)
    },
    only: isGantry,
  }
  // The machine is ignored: the card belongs to the latest driver, so the choice reads the same at
  // every gantry.
  const bankCard: Option = {
    label: '建行权益',
    choices: { no: '无', yes: '有资格' },
    get: () => (bank.hasCard(users.latestDriver()) ? 'yes' : 'no'),
    set: (_machine, value) => bank.setCard(users.latestDriver(), value === 'yes'),
    only: isGantry,
  }
  // Only rights whose product code ends in -GANTRY count, so the driver's other rights are neither
  // shown nor taken away by the option below.
  const rightOf = (userId: number) =>
    ownedRights.rightsOf(userId).find(({ productCode }) => productCode.endsWith('-GANTRY'))
  const right: Option = {
    label: '权益',
    choices: { none: '无', unbound: '畅洗，未绑车牌', share: '6 折' },
    get() {
      const owned = rightOf(users.latestDriver())
      return owned ? (owned.needsPlate ? 'unbound' : 'share') : 'none'
    },
    set(_machine, value) {
      const userId = users.latestDriver()
      const owned = rightOf(userId)
      // The old right is taken before a new one is given, so switching from unbound to share
      // leaves one right, not two. Choosing none stops after the taking.
      if (owned) ownedRights.take(owned)
      if (value !== 'none') ownedRights.give(userId, { kind: value === 'share' ? 13 : 12, days: 64 })
    },
    only: isGantry,
  }

  return {
    options: { partner, bankCard, right },
    offer: (userId: number, stationId: number): SentCouponGroup[] => {
      const coupons = couponsOf(userId).filter(isOil)
      // Partner oil has the station price but no coupons, so it gets an empty list, as does
      // oilCoupon once no unused coupon is left.
      if (atStation(stationId)?.partner !== 'oilCoupon' || coupons.length === 0) return []
      const coupon = coupons.map(({ qrCode = '', money }) => ({ id: qrCode, money, discountType: 1, use: 1 }))
      return [{ payType: TICKET_PAY_ZYHK, type: 'BJCNPC', typeName: '油站', coupon }]
    },
  }
}

export type GantryPartners = ReturnType<typeof addGantryPartners>
