/*
 * Runs partner point accounts in memory: the app looks one up by mobile number and pays an order
 * from it, and a full refund of the order returns the points. An account exists once the desk
 * panel has set it. The consume route records each order it charges in spent, and the order
 * watcher uses that set to tell which refunds concern these accounts.
 */
import type { Hono } from 'hono'
import type { SentPartnerPoints } from '../../src/api/partnerPayments'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import type { WashOrder } from '../orders/washOrder'
import type { WashOrders } from '../orders/washOrders'
import { answer, Refusal } from '../service/envelope'
import type { Users } from './users'

interface Account {
  points: number
  /** Asked for at each payment. Empty means no password. */
  password: string
}

export const paysInPartnerPoints = ({ request }: Pick<WashOrder, 'request'>) =>
  request.pointPayCommand?.type === enum_micro_pay.YJ_POINT

export function addPartnerPoints(app: Hono, desk: Desk, users: Users, orders: WashOrders) {
  const accounts = new Map<number, Account>()
  const spent = new Set<WashOrder>()
  const pointsOf = ({ request }: WashOrder) => request.pointPayCommand?.point ?? 0

  app.get('/third/anHuiShiHua/getMemberCodeAndPoints', context => {
    const user = [...users.users.values()].find(({ mobile }) => mobile === context.req.query('mobile'))
    const account = user && accounts.get(user.id)
    // An unknown mobile number and a user without an account get the same answer without data, not
    // a refusal.
    if (!account) return answer(context)
    return answer(context, {
      pcitcUserId: `PC${user.id}`,
      point: account.points,
      withoutPwd: account.password ? 0 : 1,
    } satisfies SentPartnerPoints)
  })

  app.post('/third/anHuiShiHua/consume', async context => {
    const { orderId, tradingPwd = '' } = await context.req.json()
    const { id: userId } = users.current(context)
    const order = orders.find(orderId)
    const account = accounts.get(userId)
    // The checks come before the first change, so a refused payment leaves the balance alone. No
    // await lies between the balance check and the deduction, so two requests can't spend the same
    // points.
    if (order?.userId !== userId || !account || !paysInPartnerPoints(order)) throw new Refusal('，订单不存在')
    if (order.status !== Status.ORDER_CREATE) throw new Refusal('，订单已支付或已关闭')
    if (account.password && account.password !== tradingPwd) throw new Refusal('，交易密码错误')
    if (account.points < pointsOf(order)) throw new Refusal('，积分不足')
    account.points -= pointsOf(order)
    spent.add(order)
    orders.pay(order)
    return answer(context)
  })

  orders.watch(order => {
    // delete returns true only the first time, so an order is paid back once even if the watcher
    // runs again. An order of 300 points paid from 1000 leaves 700, and its refund restores 1000.
    if (order.status !== Status.ORDER_ALL_REFUNDED || !spent.delete(order)) return
    const account = accounts.get(order.userId)
    if (account) account.points += pointsOf(order)
  })

  desk.addPanel('partnerPoints', {
    title: '易捷积分',
    state: () => [...accounts].map(([userId, { points, password }]) => ({ userId, 积分: points, 密码: password })),
    switches: {
      set: {
        label: '开通易捷积分（密码留空为免密）',
        fields: { userId: '20002', points: 1000, password: '123456' },
        // Replaces the whole account, so setting it again also resets the balance.
        run: ({ userId, points, password }) =>
          void accounts.set(known(users.users.get(Number(userId)), userId).id, {
            points: Number(points),
            password: String(password ?? ''),
          }),
      },
      remove: {
        label: '取消易捷积分',
        fields: { userId: '20002' },
        run: ({ userId }) => void accounts.delete(Number(userId)),
      },
    },
  })
}
