import type { End } from './purchase'

const PAID_BACK = '洗车机启动失败，洗车费用已退还至您的账户，请重新扫码尝试。'
const UNPAID = '支付未完成，请重新支付。如已扣款，请先在“订单”中查看。'
const WASH = {
  creating: '正在连接洗车机',
  waiting: '洗车机启动中',
  next: '洗车机就绪后自动进入洗车界面',
  late: '支付结果确认中，请稍后在“订单”中查看，无需重复支付。',
  lateWay: '查看订单',
  begun: '洗车机已启动，正在为您洗车。',
  way: '查看洗车',
  notStarted: '洗车机没有启动，您可以重新启动。',
  refunding: '洗车机启动失败，洗车费用正在退还，请重新扫码尝试。',
  refunded: PAID_BACK,
  undelivered: '洗车机启动失败，请重新扫码尝试。',
  closed: '上一笔订单已关闭。如已付款，费用会原路退回。',
  odd: '洗车机启动异常',
  unpaid: UNPAID,
}
const TIME_LATE = '支付结果确认中，到账后将自动延时，无需重复支付。'
const ORDER_OVER = '订单已结束，无法再延长时间。如已支付延时费用，请联系客服退款。'

/** Without a text for an end, the driver reads nothing: the next page shows it. */
export interface PurchaseTexts extends Partial<Record<End, string>> {
  creating?: string
  /** Both are shown while the driver waits for the machine or the goods; `next` says what comes then. */
  waiting?: string
  next?: string
  /** The payment takes longer than usual. */
  late: string
  /** Name of a button that leads to the driver's orders, for screens where nothing else can be done meanwhile. */
  lateWay?: string
  /** Only shown on other pages; `way` is the name of the button that leads to the machine or the goods. */
  begun: string
  way?: string
  /** For machines that can be restarted; also only shown on other pages. */
  notStarted?: string
  /** For these ends, the dialog offers to call customer service. */
  forService?: readonly End[]
}

export const purchaseTexts = {
  wash: WASH,
  inBayWash: { ...WASH, waiting: '设备启动中...' },
  bay: {
    late: '支付结果确认中，到账后将自动进入洗车页面，无需重复支付。',
    begun: '付款已到账，您的自助洗车已经开始计时。',
    way: '去洗车',
    closed: '上一笔订单已关闭。如已付款，费用会原路退回。',
    unpaid: '支付失败，请稍后再试',
  },
  bayTime: {
    late: TIME_LATE,
    begun: '付款已到账，洗车时间已延长。',
    way: '去洗车',
    undelivered: ORDER_OVER,
    unpaid: '支付失败，请稍后再试',
  },
  robotTime: {
    late: TIME_LATE,
    begun: '付款已到账，洗车时间已延长。',
    way: '查看洗车',
    undelivered: ORDER_OVER,
    forService: ['undelivered'],
    unpaid: UNPAID,
  },
  goods: {
    creating: '正在提交订单...',
    waiting: '正在发放...',
    next: '请稍候',
    late: '支付结果确认中，到账后会在此提示，无需重复支付。',
    begun: '付款已到账，购买成功。',
    way: '去查看',
    refunded: '订单异常，请联系客服',
    undelivered: '券包发放失败，请联系客服',
    forService: ['refunded', 'undelivered'],
    unpaid: UNPAID,
  },
  refuelling: {
    creating: '正在下单...',
    waiting: '正在下单...',
    late: UNPAID,
    begun: '加油订单已提交。',
    way: '查看加油',
  },
  fuel: {
    // no `lateWay`: the robot may still be working, and the driver needs this page
    late: '支付结果确认中，到账后会自动更新，无需重复支付。',
    begun: '加油费用已到账。',
    way: '查看订单',
    unpaid: UNPAID,
  },
} satisfies Record<string, PurchaseTexts>
