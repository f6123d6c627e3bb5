/*
 * Assembles the club part of the sandbox: it adds the pictures, level rights, banners, lottery and
 * invites to the app, and answers the few routes that need more than one of them. Lottery and
 * invites return functions, which the activity list calls on each request to learn what is
 * running. A last panel offers links with fresh share tokens and a sample invitation.
 */
import type { Hono } from 'hono'
import type { OwnedRights } from '../coupons/ownedRights'
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
import { addProductPictures } from '../mall/productPictures'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { onSecondPhone } from '../phone/secondPhone'
import { answer } from '../service/envelope'
import { addClubBanners } from './clubBanners'
import { addCodePictures } from './codePictures'
import { addInvites } from './invites'
import { addLevelRights } from './levelRights'
import { addLottery } from './lottery'
import { addMerchant } from './merchant'

/**
 * URLSearchParams escapes the values, so address('/a', { x: 1, y: 'b c' }) gives /a?x=1&y=b+c.
 */
const address = (path: string, query: Record<string, string | number>) =>
  `${path}?${new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]))}`

interface Parts {
  users: Users
  rights: OwnedRights
  couponsOf: (userId: number) => Ticket[]
  everyCoupon: () => Ticket[]
  pointsOf: (userId: number) => { current: number }
}

export function addClub(app: Hono, desk: Desk, parts: Parts) {
  const { users, rights, couponsOf } = parts
  addProductPictures(app)
  addLevelRights(app)
  addClubBanners(app, desk)
  addCodePictures(app)
  addMerchant(desk, parts.everyCoupon)
  const draws = addLottery(app, desk, parts)
  const invites = addInvites(app, desk, users, couponsOf)

  // LOTTERY gets the draws. Any other type, or none, gets the running invitations.
  app.get('/activity/api/app/activity/listByType', context =>
    answer(context, context.req.query('type') === 'LOTTERY' ? draws() : invites.running()),
  )
  // Pairs the last part of a route with its page, so getApplyH5Url answers with /bank/apply.html.
  // The origin is that of the request, which keeps the link valid on whatever host the sandbox is
  // opened.
  for (const [path, page] of [
    ['getApplyH5Url', 'apply'],
    ['getLandingH5Url', 'card'],
  ])
    app.get(`/third/citic/${path}`, context => {
      const { origin } = new URL(context.req.url)
      return answer(context, address(`${origin}/bank/${page}.html`, { mobile: context.req.query('mobile') ?? '' }))
    })

  addClubLinks(desk, rights, invites.sample)
}

/** Friends get these addresses in a chat; no screen of the app leads there. */
function addClubLinks(desk: Desk, rights: OwnedRights, invite: () => Record<string, number>) {
  // Both variables change together, as a token belongs to one particular gift.
  let [gift] = rights.give(drivers.周明.id, { kind: 5, days: 340, places: 2 })
  let token = rights.share(drivers.周明.id, gift.id)

  function sharedRight() {
    // A holder means that the gift has been taken, so a new one is given and shared. Until then
    // the same token is returned, and redrawing the panel doesn't pile up gifts.
    if (gift.holderId) {
      ;[gift] = rights.give(drivers.周明.id, { kind: 5, days: 340, places: 2 })
      token = rights.share(drivers.周明.id, gift.id)
    }
    return address('/pages/index/index', { rightToken: token, invitePhone: drivers.周明.phone })
  }
  // Stays a function because the gift may have been taken since the last call. Both the panel's
  // state and its view call it.
  const links = () => ({
    分享的权益: onSecondPhone(sharedRight()),
    好友助力邀请: onSecondPhone(address('/subPackageActivity/pages/inviteNewer/index', invite())),
    '下载 APP 教程': '/#/subPackageAccount/pages/downloadAppHelp',
    信用卡活动: '/#/subPackageActivity/pages/citicBank/index',
  })
  desk.addPanel('clubLinks', {
    title: '会员链接',
    state: links,
    view: () =>
      Object.entries(links())
        .map(([name, link]) => html`<a href="${link}" target="_blank">${name}</a>`)
        .join(' · '),
  })
}
