/*
 * Tells which partner pages belong to a station and serves the parking ticket page and its poster.
 * The partner call matches the station id from the query against two separate conditions, so a
 * reply can hold the parking partner, the store partner, both or neither. The parking entry leads
 * to the ticket page served here.
 */
import type { Hono } from 'hono'
import type { SentPartnerPage } from '../../src/api/partnerUsers'
import { answer } from '../service/envelope'
import { webPage } from '../web/layout'
import { STORE_PARTNER, STORE_STATION } from './storePartner'

const PARKING_PARTNER = '2412250411'
/**
 * Kept as text because they are compared with the raw query value; numbers would never match in
 * `includes`.
 */
const STATIONS_WITH_PARKING = ['102', '21140']

const poster = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 100" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">
<rect width="375" height="100" fill="#dcecff"/><rect x="15" y="14" width="345" height="72" rx="10" fill="#fff"/>
<rect x="29" y="28" width="44" height="44" rx="10" fill="#2f6fe0"/><path d="M45 62V38h8a7.500 7.500 0 0 1 0 15h-8" fill="none" stroke="#fff" stroke-width="5"/>
<text x="86" y="46" font-size="16" font-weight="700" fill="#1d2b45">洗车赠停车券</text><text x="86" y="66" font-size="12" fill="#5c6b85">本站停车场可用，2 小时内领取</text>
<rect x="275" y="34" width="72" height="32" rx="16" fill="#2f6fe0"/><text x="311" y="55" font-size="14" fill="#fff" text-anchor="middle">去领取</text></svg>`

const ticketPage = webPage(
  '停车券',
  `<div style="padding:28px 20px;border-radius:14px;background:#eaf2ff;text-align:center">停车抵扣券
  <b style="display:block;font-size:34px;color:#2f6fe0">1 小时</b><small>出场时自动抵扣，当日有效</small></div>`,
)

export function addParking(app: Hono) {
  app.get('/vdl-third/thirdCompanyFactory/getThirdCompanyInfoByFactoryId', context => {
    const { factoryId = '' } = context.req.query()
    // Built on the address of the request itself, so the link is absolute and leads back to the
    // host and port the caller used.
    const redirectUrl = new URL('/parking/ticket', context.req.url).href
    const partners: SentPartnerPage[] = STATIONS_WITH_PARKING.includes(factoryId)
      ? [{ uuid: PARKING_PARTNER, redirectUrl }]
      : []
    if (factoryId === String(STORE_STATION)) partners.push({ uuid: STORE_PARTNER })
    return answer(context, partners)
  })
  app.get('/parking/ticket', context => context.html(ticketPage))
  // The path ends in .png but the body is SVG text, so the content type has to say so.
  app.get('/carwash/v4/activity/park_ticket.png', context =>
    context.body(poster, 200, { 'content-type': 'image/svg+xml' }),
  )
}
