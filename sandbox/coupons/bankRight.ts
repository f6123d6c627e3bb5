/*
 * Simulates a bank that pays for washes once the driver has confirmed their identity. The app gets
 * the address of the identity page, that page posts the result, and the status routes then report
 * it. The routes and the returned functions work on one map of checks, through which other code
 * can give a card, test a payment and use up a proof.
 */
import type { Context, Hono } from 'hono'
import type { SentRight } from '../../src/api/machineInfo'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import { webPage } from '../web/layout'

const USED = 1
const REFUSED = 0

interface Check {
  useStatus?: typeof USED | typeof REFUSED
  tradeNo?: string
}

/** A bank pays the washes of drivers with its card, once they have proved who they are. */
export function addBankRight(app: Hono, users: Users) {
  // No entry means the user has no card, an empty one means a card without a proof, and a filled
  // one holds the latest result with its trade number.
  const checks = new Map<number, Check>()
  const of = (context: Context) => checks.get(users.current(context).id)

  app.get('/third/ccb/carWashSvcQualfQry', context => {
    const check = of(context)
    // The check travels as JSON text inside the answer, so the receiver has to parse it a second
    // time.
    return answer(context, check ? { type: 1, result: JSON.stringify(check) } : null)
  })
  app.get('/third/ccb/carWashSvcQualfQryToC', context =>
    answer(
      context,
      of(context)
        ? ({
            equitiesName: '建行汽车卡洗车权益',
            payType: enum_micro_pay.PAY_CCB_COUPON,
            discountPrice: 0,
            isUseful: true,
          } satisfies SentRight)
        : null,
    ),
  )
  app.get('/third/ccb/getReqH5Param', context => {
    const { id } = users.current(context)
    const check = checks.get(id)
    if (!check) throw new Refusal('您没有可用的建行洗车权益')
    // A failed result is wiped when a new attempt begins, so the status routes don't report the
    // old failure while the driver is on the page.
    if (check.useStatus === REFUSED) checks.set(id, {})
    return answer(context, new URL(`/bank/identity?id=${id}`, context.req.url).href)
  })
  app.get('/third/ccb/getUseTicketStatus', context => answer(context, JSON.stringify(of(context) ?? {})))

  app.get('/bank/identity', context =>
    context.html(
      webPage(
        '身份验证',
        `<h1>建行汽车卡身份验证</h1><p>请确认由您本人使用洗车权益。</p><p role="status"></p>
        <button onclick="end('1')">确认使用</button><button class="plain" onclick="end('0')">验证失败</button>
        <script>const end = async result => {
          await fetch('/bank/identity/' + result + location.search, { method: 'POST' })
          document.querySelector('[role=status]').textContent = '已提交，正在返回洗车页面…'
        }</script>`,
      ),
    ),
  )
  app.post('/bank/identity/:result', context => {
    // Only '1' counts as confirmed; another value is stored as a refusal. The user id comes from
    // the query that getReqH5Param put in the page's address and the page passes on.
    const useStatus = context.req.param('result') === '1' ? USED : REFUSED
    checks.set(Number(context.req.query('id')), { useStatus, tradeNo: `CCB${Date.now()}` })
    return answer(context)
  })

  return {
    hasCard: (userId: number) => checks.has(userId),
    setCard: (userId: number, has: boolean) => void (has ? checks.set(userId, {}) : checks.delete(userId)),
    pays: (userId: number, tradeNo: unknown) => {
      const check = checks.get(userId)
      // The number must be the one from the latest check. A later check or a call to spend
      // replaces the record, so an older number stops paying.
      return check?.useStatus === USED && check.tradeNo === tradeNo
    },
    /** Each proof is good for one wash. */
    spend: (userId: number) => void checks.set(userId, {}),
  }
}

export type BankRight = ReturnType<typeof addBankRight>
