/** What the order screen knows at a moment. */
export interface OrderState {
  /** Absent until the login has ended. */
  signedIn?: boolean
  loginFailed: boolean
  goods: 'loading' | 'missing' | 'ready'
  machineChecked: boolean
  plateRead: boolean
  /** Coupons and rights have come for this driver, car and wash. */
  discountsKnown: boolean
  /** An order is being created, paid or started. */
  ordering: boolean
  /** What there is to pay, as text. */
  total: string
}

/** The first that holds keeps the driver from paying. */
const obstacles: [holds: (state: OrderState) => boolean, reason: string][] = [
  [({ ordering }) => ordering, '订单处理中，请稍候'],
  [({ loginFailed }) => loginFailed, '登录失败，请检查网络'],
  [({ signedIn }) => signedIn === undefined, '正在登录'],
  [({ goods }) => goods === 'loading', '正在读取价格'],
  [({ goods }) => goods === 'missing', '暂无价格，无法下单'],
  [({ plateRead }) => !plateRead, '正在识别车牌'],
  [({ machineChecked }) => !machineChecked, '正在确认设备状态'],
  [({ discountsKnown }) => !discountsKnown, '正在计算优惠'],
]

/** Nothing while it may still change; "--" when there is no price. */
export function totalOf({ signedIn, goods, plateRead, discountsKnown, total }: OrderState) {
  if (goods === 'missing') return '--'
  const final = goods === 'ready' && (signedIn === false || (signedIn && plateRead && discountsKnown))
  return final ? total : undefined
}

/** What the button at the foot does, and what keeps it from doing so. */
export function payButton(state: OrderState) {
  if (state.signedIn === false) return { text: '登录后进行下一步', ready: true }
  const reason = obstacles.find(([holds]) => holds(state))?.[1]
  const total = totalOf(state)
  return { text: total === undefined ? '支付' : `支付 ¥${total}`, reason, ready: !reason }
}
