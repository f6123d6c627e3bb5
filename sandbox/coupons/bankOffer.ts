/*
 * Serves an offer page and a payment page, and gives a coupon for one confirmed payment per user.
 * The offer page sends a redirect that carries the payment page's address, and the payment page
 * posts to the pay route, which adds the coupon to the user's list.
 */
import type { Hono } from 'hono'
import { enum_message_type } from '../../src/constants/app'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import { webPage } from '../web/layout'
import { issue } from './sampleCoupons'
import type { Ticket } from './ticket'

const PAY_PAGE = '/bank/pay.html'

const offerPage = webPage(
  '邮储银行支付日',
  `<h1 class="name">邮储银行支付日</h1>
  <p>用邮储银行支付 1 元，即得 5 元洗车立减券。每人一次，30 天内全部站点可用。</p>
  <button onclick="send({ redirectUrl: '/pages/webview/chinaums?webUrl=' + encodeURIComponent(location.origin + '${PAY_PAGE}') })">去支付</button>`,
)

/**
 * A network failure becomes a result without success, so it takes the same path as a refusal: the
 * message is shown and the button works again. After a success the button stays disabled, and the
 * success message type is passed on after 1.5 seconds.
 */
const payPage = webPage(
  '邮储银行支付',
  `<h1>¥1.00</h1><p>收款方：Vandrel洗车</p><button>确认支付</button><p role="status"></p>
  <script>
    const button = document.querySelector('button')
    const notice = document.querySelector('[role]')
    button.onclick = async () => {
      button.disabled = true
      const { success, msg } = await call('/bank/pay', {}).catch(() => ({ msg: '网络异常，请重试' }))
      notice.role = success ? 'status' : 'alert'
      notice.textContent = success ? '支付成功，洗车券已放入您的券包' : msg
      if (success) setTimeout(act, 1500, '${enum_message_type.CHINAUMS_PAY_SUCCESS}')
      else button.disabled = false
    }
  </script>`,
)

export function addBankOffer(app: Hono, users: Users, couponsOf: (userId: number) => Ticket[]) {
  const paid = new Set<number>()
  app.get('/active/bankPayDay.html', context => context.html(offerPage))
  app.get(PAY_PAGE, context => context.html(payPage))
  app.post('/bank/pay', context => {
    const { id } = users.current(context)
    // Nothing is awaited between this check and the add below, so two quick requests can't both
    // get a coupon.
    if (paid.has(id)) throw new Refusal('您已参加过本活动')
    paid.add(id)
    couponsOf(id).push(issue({ ticketName: '邮储银行立减券', ticketType: '20', ticketParam1: 5 }))
    return answer(context)
  })
}
