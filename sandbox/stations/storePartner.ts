/*
 * Plays a shop partner whose members can use their own wash coupons at one station. Membership,
 * consent and tickets live in one map, shared by the routes, the desk's panel and the two returned
 * functions. `decorationAuth` shows a member the consent page, the authorise route records the
 * consent, and from then on `couponsOf` gives the tickets. `offer` builds on `couponsOf`, so
 * withdrawing consent on the desk also ends the offers.
 */
import type { Hono } from 'hono'
import type { SentCouponGroup, SentPartnerCoupon } from '../../src/api/couponGroups'
import { enum_micro_pay } from '../../src/constants/payment'
import { enum_wash_model } from '../../src/constants/products'
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { dateText, inDays } from '../service/dates'
import { answer } from '../service/envelope'
import { webPage } from '../web/layout'

export const STORE_PARTNER = '2412250431'
export const STORE_STATION = 101

const UNUSED = 0

/**
 * Makes new tickets on each call, so two sandboxes do not share them. The index sets the code and
 * the expiry: the ticket of 6 gets MJ20271000 and 20 days, the ticket of 3 gets MJ20271001 and 19
 * days.
 */
const firstCoupons = (): Ticket[] =>
  [6, 3].map((money, index) => ({
    qrCode: `MJ2027${1000 + index}`,
    thirdTicketType: 1,
    discountType: 1,
    money,
    ticketStatus: UNUSED,
    takeEffectTime: dateText(inDays(-1)),
    invalidTime: dateText(inDays(20 - index)),
  }))

/** Leads back to the operator's page whether the member agrees or not. */
const consentPage = (back: string) =>
  webPage(
    '喵街会员授权',
    `<h1>喵街会员授权</h1>
    <p>Vandrel 想要识别您的会员身份，并在洗车时为您使用会员洗车券。</p>
    <button id="agree">同意授权</button>
    ${html`<a class="button plain" id="back" href="${back}" style="background:#f2f3f5;font-weight:400">暂不授权</a>`}
    <p role="alert"></p>
    <script>
      document.querySelector('#agree').onclick = async () => {
        const { success, msg } = await call('/third/taobao/inTimeScUserAuthorize')
        if (success) location.href = document.querySelector('#back').href
        else document.querySelector('[role=alert]').textContent = msg
      }
    </script>`,
  )

const letterPage = webPage(
  '对外提供个人信息授权书',
  `<h1 class="name">对外提供个人信息授权书</h1>
  <p>为识别您的银泰百货（喵街）会员身份并使用会员洗车券，我们会在您同意后向银泰百货提供以下信息：</p>
  <h2>提供的信息</h2><p>手机号码、洗车订单的时间与金额。</p>
  <h2>使用目的</h2><p>查询并核销您名下的洗车优惠券，不用于其他用途。</p>
  <h2>您的权利</h2><p>您可以随时联系客服撤回授权。撤回后，会员洗车券将不再显示。</p>`,
)

export function addStorePartner(app: Hono, desk: Desk, users: Users) {
  // A driver without an entry is not a member, and no route here adds one.
  const members = new Map([[drivers.林小满.id, { consents: false, coupons: firstCoupons() }]])
  // Gives the member's stored array, not a copy, so a ticket that a caller changes stays changed.
  // Without membership or consent the list is empty.
  const couponsOf = (userId: number) => {
    const member = members.get(userId)
    return member?.consents ? member.coupons : []
  }

  app.get('/third/taobao/inTimeScUserGet', context => {
    const member = members.get(users.current(context).id)
    if (member?.consents) return answer(context, { success: true })
    // Tells two refusals apart: a member who has not agreed yet, and a driver who has no entry at
    // all.
    return answer(context, { success: false, errCode: member ? 'no_authorized' : 'not_member' })
  })
  app.get('/third/taobao/inTimeScUserAuthorize', context => {
    const member = members.get(users.current(context).id)
    if (member) member.consents = true
    // Consent is noted on an existing entry only. For anyone else nothing changes and the answer
    // carries false.
    return answer(context, !!member)
  })
  app.get('/app/o2o/mj-ice-services/decorationAuth', context => {
    // A relative address is resolved against this request. Of the result just the path and the
    // query are kept, so '/a?b=1#c' becomes '/a?b=1' and the fragment is lost.
    const { pathname, search } = new URL(decodeURIComponent(context.req.query('url') ?? ''), context.req.url)
    const back = pathname + search
    return members.get(users.current(context).id)?.consents ? context.redirect(back) : context.html(consentPage(back))
  })
  app.get('/third/yintai/agreement.html', context => context.html(letterPage))

  desk.addPanel('storePartner', {
    title: '喵街会员（滨江江南大道站的计时和引导洗车位）',
    state: () => [...members].map(([userId, { consents }]) => ({ 会员: userId, 授权: consents ? '已授权' : '未授权' })),
    switches: {
      revoke: {
        label: '撤回授权',
        run() {
          // The tickets stay in the map, so a member who agrees again gets the same ones back,
          // with the status they had.
          for (const member of members.values()) member.consents = false
        },
      },
    },
  })

  return {
    couponsOf,
    // Another station, or a member with nothing unused, gets no group at all, so a group that is
    // returned has at least one coupon in it. Tickets with any status other than `UNUSED` are left
    // out.
    offer(userId: number, stationId: number): SentCouponGroup[] {
      const unused = couponsOf(userId).filter(({ ticketStatus }) => ticketStatus === UNUSED)
      if (stationId !== STORE_STATION || unused.length === 0) return []
      const coupon = unused.map(
        ({ qrCode = '', money, discountType, takeEffectTime, invalidTime }): SentPartnerCoupon => ({
          id: qrCode,
          money,
          discountType,
          use: true,
          washType: enum_wash_model.MODEL_A0SELF,
          starttime: takeEffectTime,
          endtime: invalidTime,
        }),
      )
      return [{ payType: enum_micro_pay.TICKET_PAY_YINTAI, typeName: '喵街洗车券', coupon }]
    },
  }
}

export type StorePartner = ReturnType<typeof addStorePartner>
