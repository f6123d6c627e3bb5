import type { Hono } from 'hono'
import { enum_message_type } from '../../src/constants/app'
import { webPage } from '../web/layout'

const TICKET_PAGE = '/pages/active/washTicket/index'

/** The web pages that the codes name, and the app's page for each. */
const pages = {
  '/pay/autowash.html': '/subPackageNormalWash/pages/startService',
  '/pay/autowash-tunnel.html': '/subPackageAutowash/pages/index',
  '/pay/autowash-a0.html': '/subPackageAutowash/pages/washA0/index',
  '/pay/autowash-a02.html': '/subPackageAutowash/pages/washA02/index',
  '/pay/kestroWash.html': '/subPackageKestro/pages/selfWashReady/selfWashReady',
  '/halvo/halvoRefuel.html': '/subPackageHalvo/pages/hvGuide/hvGuide',
  '/autowashA0/rightMarket.html': '/subPackageMall/pages/goodsDetailSelf/index',
  '/active/act-washticket.html': TICKET_PAGE,
}

/** What the same addresses show inside the app. */
const framed = {
  // a partner's page leads a driver back here
  '/pay/autowash-a0.html': webPage(
    '自助洗车',
    `<p>正在返回洗车页面…</p>
    <script>act('${enum_message_type.A0}', { deviceNo: new URLSearchParams(location.search).get('deviceNo') })</script>`,
  ),
  '/active/act-washticket.html': webPage(
    '洗车票',
    `<h1 class="name">洗车票</h1><p>纸质洗车票活动已经结束，未使用的洗车票请联系客服换成洗车券。</p>
    <button class="plain" onclick="send({ redirectUrl: '${TICKET_PAGE}' + location.search })">查看这张洗车票</button>`,
  ),
}

/** Who scans a code with the phone's own camera lands in the app, too. */
export function addCodes(app: Hono) {
  for (const [address, page] of Object.entries(framed))
    app.use(address, async (context, next) =>
      context.req.header('sec-fetch-dest') === 'iframe' ? context.html(page) : next(),
    )
  for (const [address, page] of Object.entries(pages))
    app.get(address, context => context.redirect(`/#${page}${new URL(context.req.url).search}`))
}
