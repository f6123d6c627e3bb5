/*
 * Shows a gift popup and hands out the coupon package it advertises. The desk switch turns the
 * popup on and off, and the ticket route issues a package's coupons once per driver. Both routes
 * look in the same set of taken packages, so claiming the gift also ends the popup for that user.
 */
import type { Hono } from 'hono'
import type { SentCampaign } from '../../src/api/activities'
import { enum_wash_model } from '../../src/constants/products'
import type { Desk } from '../desk/desk'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import { issue } from './sampleCoupons'
import type { Ticket } from './ticket'

const campaign: SentCampaign = {
  resourceId: 9001,
  name: '洗车礼包',
  pictureUrl: '/campaigns/gift.svg',
  ticketPackageCode: 'GIFT',
  isJump: true,
  jumpKeyWord: '/subPackageAccount/pages/mycoupons',
}

/**
 * For type '20', ticketParam1 is the amount taken off. For type '30' it is the share taken off,
 * not the share left to pay: 8 折 means paying 80 %, so the value is 0.2.
 */
const packages: Record<string, Ticket[]> = {
  GIFT: [
    { ticketName: '礼包立减券', ticketType: '20', ticketParam1: 6 },
    {
      ticketName: '礼包精洗 8 折券',
      ticketType: '30',
      ticketParam1: 0.2,
      washModelList: [enum_wash_model.MODEL_BETTER],
    },
  ],
}

const bubbles = [
  [48, 70, 12],
  [250, 58, 16],
  [272, 112, 7],
  [30, 128, 8],
  [228, 26, 6],
]
  .map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`)
  .join('')

/**
 * Draws one coupon 62 units high with its top at y. The picture places two at 150 and 224, so the
 * first ends at 212 and 12 units stay free between them. A third at the same spacing would start
 * at 298 and run into the button at 314.
 */
const coupon = (y: number, worth: string, name: string) =>
  `<g transform="translate(36 ${y})"><rect width="228" height="62" rx="8" fill="#fff"/><path d="M82 8v46" stroke="#e2e2e2" stroke-dasharray="4 4"/><text x="41" y="40" font-size="26" font-weight="700" fill="#ff562e" text-anchor="middle">${worth}</text><text x="98" y="38" font-size="17" fill="#333">${name}</text></g>`

const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 390" width="300" height="390" font-family="PingFang SC, HarmonyOS Sans SC, Noto Sans CJK SC, sans-serif">
  <rect width="300" height="390" rx="18" fill="#ffd500"/><path d="M0 150c70-40 230-40 300 0v222a18 18 0 0 1-18 18H18a18 18 0 0 1-18-18Z" fill="#ff7a45"/>
  <g fill="#fff" opacity=".8">${bubbles}</g>
  <text x="150" y="66" font-size="34" font-weight="700" fill="#2b3440" text-anchor="middle">洗车礼包</text>
  <text x="150" y="98" font-size="16" fill="#2b3440" text-anchor="middle">两张好礼券，每人一份</text>
  ${coupon(150, '¥6', '洗车立减券')}${coupon(224, '8折', '水蜡精洗券')}
  <rect x="60" y="314" width="180" height="48" rx="24" fill="#ffe257"/><text x="150" y="345" font-size="20" font-weight="700" fill="#7a2c00" text-anchor="middle">立即领取</text>
</svg>`

export function addCampaigns(app: Hono, desk: Desk, users: Users, couponsOf: (userId: number) => Ticket[]) {
  let running = false
  // The entries join user id and package code, as in "20001 GIFT", so taking one package doesn't
  // block another. The popup and ticket routes must build this text in the same way.
  const taken = new Set<string>()

  app.get('/campaigns/gift.svg', context => context.body(picture, 200, { 'content-type': 'image/svg+xml' }))

  app.get('/activity/api/app/resource/getPopup', context => {
    const { id } = users.current(context)
    return answer(context, running && !taken.has(`${id} ${campaign.ticketPackageCode}`) ? campaign : null)
  })

  app.get('/ticket/app/getTicket', context => {
    const { id } = users.driver(context)
    const { packageCode = '' } = context.req.query()
    const tickets = packages[packageCode]
    if (!tickets) throw new Refusal('活动已结束')
    if (taken.has(`${id} ${packageCode}`)) throw new Refusal('您已领取过该礼包')
    // The claim is recorded before the coupons are issued, with no await since the check above, so
    // a repeated request is refused.
    taken.add(`${id} ${packageCode}`)
    const issued = tickets.map(issue)
    // The same issued tickets go into the user's list and into the answer, so the app sees exactly
    // what was stored.
    couponsOf(id).push(...issued)
    return answer(context, issued)
  })

  const run = (next: boolean) => () => {
    running = next
  }
  desk.addPanel('campaign', {
    title: '活动弹窗',
    state: () => ({ 进行中: running, 已领取: [...taken] }),
    switches: { start: { label: '开始', run: run(true) }, stop: { label: '结束', run: run(false) } },
  })
}
