/*
 * Sets up the refuelling robot's lane: its calls, its pages and film, and its panel on the desk.
 * The lane, the orders and the robot are made first and shared by the calls and the panel, so a
 * switch on the desk acts on the very state that the app sees. The calls live in a Hono app of
 * their own because their errors are answered in a different envelope from the rest.
 */
import { type Context, Hono } from 'hono'
import type { SentRefuelHabit } from '../../src/api/refuelVehicles'
import type { Desk } from '../desk/desk'
import { chosenOf, drawDevice } from '../desk/devices'
import { optionFor } from '../desk/input'
import type { Payments } from '../orders/payments'
import type { User, Users } from '../people/users'
import type { Clock } from '../service/clock'
import { answer } from '../service/envelope'
import { SiteRefusal, siteDecline } from '../service/siteEnvelope'
import { fuelOptions } from './fuelOptions'
import { introductionPage, invoicePage } from './fuelPages'
import { storePhotos } from './fuelPictures'
import { LANE, openLane, stationOf } from './lane'
import { addLaneCalls } from './laneCalls'
import film from './live.webm?inline'
import { addRefuelOrderCalls } from './orderCalls'
import { keepRefuelOrders } from './refuelOrders'
import { createRobot } from './robot'
import { addStoreCalls } from './stores'

interface Parts {
  users: Users
  clock: Clock
  payments: Payments
  publish: (topic: string, message: string | object) => void
  currentBayUser: (context: Context) => User | undefined
  keepPicture: (key: string, drawing: string) => void
}

/**
 * The keys are strings, so a numeric `oilStatus` is turned into one for the lookup.
 */
const orderStates: Record<string, string> = { 2: '加油中', 3: '已自动扣款', 4: '待支付', 6: '已完成' }

/**
 * The inlined film is a data URL; what follows its comma is the base64, decoded once for all
 * requests.
 */
const filmBytes = Buffer.from(film.split(',')[1], 'base64')

/**
 * The order of the first three is fixed: the orders are built on the lane, and the robot on both.
 */
export function addFuel(app: Hono, desk: Desk, { users, clock, payments, publish, ...service }: Parts) {
  const lane = openLane(clock, publish)
  const orders = keepRefuelOrders(lane)
  const robot = createRobot(clock, lane, orders)
  const habits = new Map<string, SentRefuelHabit>()
  // Without a current user the id is 0, so the calls get a number either way.
  const userId = (context: Context) => service.currentBayUser(context)?.id ?? 0

  // Filled completely before it is mounted below, because `route` copies the routes that exist at
  // that moment.
  const calls = new Hono()
  // Has to be set before mounting as well, or these errors would go to the main app's handler.
  // Unexpected ones are logged and sent as a general refusal.
  calls.onError((error, context) => {
    if (error instanceof SiteRefusal) return siteDecline(context, error)
    console.error(error)
    return siteDecline(context, new SiteRefusal('沙盒出错了'))
  })
  addStoreCalls(calls)
  addLaneCalls(calls, { lane, orders, robot, clock, userId })
  addRefuelOrderCalls(calls, { lane, orders, robot, payments, userId, habits })
  app.route('/hv/ext/client', calls)

  app.post('/iotcard/ezviz/getAccountToken', context => answer(context, { accessToken: `token-${LANE}` }))
  app.post('/api/lapp/v2/live/address/get', context =>
    answer(context, { url: new URL('/carwash/halvo/live.webm', context.req.url).href }),
  )
  // Both names give the same bytes, and the one ending in mp4 is also sent as WebM.
  for (const name of ['live.webm', 'common/加油机器人交互.mp4'])
    app.get(`/carwash/halvo/${name}`, context =>
      context.body(filmBytes, 200, { 'content-type': 'video/webm', 'cache-control': 'max-age=86400' }),
    )
  app.get('/halvo/halvoIntroduce.html', context => context.html(introductionPage))
  app.get('/halvo/halvoInvoice.html', context => context.html(invoicePage))
  for (const [key, drawing] of Object.entries(storePhotos)) service.keepPicture(key, drawing)

  const options = fuelOptions({ users, lane, orders, robot, habits })
  // Asks each option for its value anew, so state and view show what holds at the time of the
  // call.
  const optionsNow = () =>
    Object.fromEntries(
      Object.entries(options).map(([name, { label, choices, get }]) => [name, { label, choices, chosen: get() }]),
    )
  // Taken once, before any switch can run, as the start against which the card marks changes.
  const usual = chosenOf(optionsNow())
  // The order being served goes first; otherwise it is the newest in the list, or undefined when
  // there is none.
  const lastOrder = () => orders.serving() ?? orders.orders.at(-1)
  desk.addPanel('fuel', {
    title: '加油机器人',
    // The options are spread last, so one that shares a name with a lane field is the one shown.
    state: () => ({
      ...stationOf(lane),
      step: robot.work.step,
      lastOrder: lastOrder(),
      ...chosenOf(optionsNow()),
    }),
    view(origin) {
      // The amount is divided by 100 for display: `oilStatus` 4 with `realtimeAmount` 4250 reads
      // 待支付 42.5 元.
      const order = lastOrder()
      return drawDevice({
        id: String(LANE),
        address: `${origin}/halvo/halvoRefuel.html?stationId=${LANE}`,
        name: '机器人加油位',
        lines: [
          stationOf(lane).storeName,
          order
            ? `订单 ${order.id} ${orderStates[String(order.oilStatus)]} ${order.realtimeAmount / 100} 元`
            : '还没有订单',
        ],
        action: '/sandbox/fuel/set',
        options: optionsNow(),
        usual,
        first: ['site', 'order', 'fault'],
      })
    },
    switches: {
      set: {
        fields: { option: '', value: '' },
        // `optionFor` throws on an unknown option or value before `set` is reached, so a wrong
        // choice changes nothing.
        run: ({ option, value = '' }) => optionFor(options, option, value).set(value),
      },
      say: {
        label: '设备上报任意代码',
        fields: { code: '106-5030', msg: '', userDetailMsg: '' },
        // All three texts go to the lane as typed, with no list of codes to check them against.
        run: ({ code, msg, userDetailMsg }) => lane.say(code, msg, userDetailMsg),
      },
    },
  })
}
