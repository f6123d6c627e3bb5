/*
 * Builds the washing side of the sandbox on one app and one desk, by creating its pieces in order
 * of need and handing each result to the next. Machines and goods come first, then what can lower
 * a price, then the orders that use both. The things that move, such as robots and gantries, share
 * the machines, the clock and the orders, and the routes around them act on those same objects.
 * The order of the calls matters, since a piece can only be given what was created above it.
 */
import type { Hono } from 'hono'
import { enum_micro_order_status } from '../../src/constants/orders'
import { addBankRight } from '../coupons/bankRight'
import type { OwnedRights } from '../coupons/ownedRights'
import { addRights } from '../coupons/rights'
import type { Ticket } from '../coupons/ticket'
import { CouponKind, washCoupon } from '../coupons/washCoupons'
import type { Desk } from '../desk/desk'
import { runGantries } from '../machines/gantries'
import { addGantryCalls } from '../machines/gantryCalls'
import { addGantryPages } from '../machines/gantryPages'
import { addGantryPartners } from '../machines/gantryPartners'
import { addGrants } from '../machines/grants'
import { runGuidedBays, steerable } from '../machines/guidedBays'
import { addMachines } from '../machines/machines'
import { addMachinesPanel } from '../machines/machinesPanel'
import { addPlates } from '../machines/plates'
import { addRobotCalls } from '../machines/robotCalls'
import { runRobots } from '../machines/robots'
import { addTunnelCalls } from '../machines/tunnelCalls'
import { addTunnelPictures } from '../machines/tunnelPictures'
import { runTunnels } from '../machines/tunnels'
import { addVoices } from '../machines/voices'
import { addPartnerPoints } from '../people/partnerPoints'
import type { Users } from '../people/users'
import { addPositions } from '../phone/positions'
import type { Clock } from '../service/clock'
import type { Station } from '../stations/stations'
import { addStorePartner } from '../stations/storePartner'
import { addAgreements } from './agreements'
import { addAlarmPictures } from './alarmPictures'
import { addEvaluations } from './evaluations'
import { addInvoices } from './invoices'
import { addNotePictures } from './notePictures'
import type { Payments } from './payments'
import { addStoppedWashes } from './stoppedWashes'
import { addWashDiscounts } from './washDiscounts'
import { addWashGoods } from './washGoods'
import { evaluatePast, washHistory } from './washHistory'
import { addWashOrderCalls } from './washOrderCalls'
import { addWashOrderList } from './washOrderList'
import { keepWashOrders } from './washOrders'
import { addWashPictures } from './washPictures'

/**
 * What the washing side needs from the rest of the sandbox. Three of the pieces get the whole
 * object spread into their arguments, and `pointsOf` reaches them only that way, so it is in use
 * although no line below names it.
 */
interface Parts {
  users: Users
  stations: Station[]
  pointsOf: (userId: number) => { current: number; accumulated: number }
  couponsOf: (userId: number) => Ticket[]
  ownedRights: OwnedRights
  payments: Payments
  clock: Clock
  publish: (topic: string, message: string | object) => void
}

export function addWashes(app: Hono, desk: Desk, parts: Parts) {
  const { users, clock, payments, publish, couponsOf } = parts
  // This relies on `couponsOf` giving out the list it keeps and not a copy. The tests find the
  // first coupon by its exact name. A rate of 0.1 is the share taken off, as 9 折 means paying 90
  // percent.
  couponsOf(20001).push(
    washCoupon(20001, '5 元自助洗车券', CouponKind.off, 5),
    washCoupon(20001, '自助洗车 9 折券', CouponKind.rate, 0.1, { days: 3 }),
    washCoupon(20001, '机洗立减 8 元券', CouponKind.off, 8, { wash: 'machine' }),
  )
  const machines = addMachines(app, parts.stations)
  const goods = addWashGoods(app, machines)
  const plates = addPlates(app, machines)
  const rights = addRights(app, users, parts.ownedRights, machines, goods)
  const store = addStorePartner(app, desk, users)
  const bank = addBankRight(app, users)
  const partners = addGantryPartners(app, { ...parts, machines, bank })
  const discounts = addWashDiscounts(app, { ...parts, machines, rights, store, bank, partners, plates })
  const orders = keepWashOrders({ ...parts, goods, discounts })
  // Ties the money to the state of an order: whatever brings an order to this status, its payment
  // goes back here. It is registered before the machines below get hold of the orders.
  orders.watch(({ orderId, status }) => {
    if (status === enum_micro_order_status.ORDER_ALL_REFUNDED) payments.refund(orderId)
  })
  const calls = addWashOrderCalls(app, { users, machines, clock, goods, payments, orders })
  const bays = runGuidedBays({ machines, clock, orders, publish })
  // The bays must exist before the robots, because `steerable` wraps the robots with them. The
  // calls and the panel get the wrapped robots.
  const robots = steerable(runRobots({ machines, clock, orders, publish, steps: goods.robotSteps }), bays)
  addRobotCalls(app, { machines, goods, payments, orders, calls, robots })
  const evaluations = addEvaluations(app, calls, couponsOf)
  // Pushing into the existing list keeps it the same array for those who already hold `orders`.
  // The history has to be in place before it is evaluated on the next line.
  orders.past.push(...washHistory(goods, machines.machines))
  evaluatePast(orders.past, evaluations.add)
  addWashOrderList(app, users, orders, evaluations.of)
  // Handed over as a function so that orders made later are included. A list built here would stay
  // as it is at the start.
  addInvoices(app, desk, users, () => [...orders.past, ...orders.orders])
  addWashPictures(app)
  const { choice: phonePosition } = addPositions(app, machines)
  const gantries = runGantries({ machines, clock, orders })
  addGantryCalls(app, { machines, gantries, calls })
  addAlarmPictures(app)
  addNotePictures(app)
  addStoppedWashes(app, desk, { machines, gantries, orders, calls, clock })
  addGantryPages(app, desk)
  addAgreements(app, users, calls)
  const tunnels = runTunnels({ machines, clock, orders })
  addTunnelCalls(app, { machines, tunnels })
  addTunnelPictures(app)
  addVoices(app, machines)
  const grants = addGrants(app, machines)
  addPartnerPoints(app, desk, users, orders)
  const movers = { robots, bays, gantries, tunnels }
  // Comes last because it takes nearly everything created above.
  addMachinesPanel(desk, { users, machines, goods, plates, orders, ...movers, grants, clock, phonePosition, partners })
}
