import type { Hono } from 'hono'
import { enum_message_type } from '../../src/constants/app'
import { webPage } from '../web/layout'

const pages = {
  '/pay/autowash.html': '/subPackageNormalWash/pages/startService',
  '/pay/autowash-tunnel.html': '/subPackageAutowash/pages/index',
  '/pay/autowash-a0.html': '/subPackageAutowash/pages/washA0/index',
  '/pay/autowash-a02.html': '/subPackageAutowash/pages/washA02/index',
  '/pay/kestroWash.html': '/subPackageKestro/pages/selfWashReady/selfWashReady',
  '/halvo/halvoRefuel.html': '/subPackageHalvo/pages/hvGuide/hvGuide',
  '/autowashA0/rightMarket.html': '/subPackageMall/pages/goodsDetailSelf/index',
}

const IN_BAY = '/pay/autowash-a0.html'

const backToMachine = webPage(
  '自助洗车',
  `<p>正在返回洗车页面…</p>
  <script>act('${enum_message_type.A0}', { deviceNo: new URLSearchParams(location.search).get('deviceNo') })</script>`,
)

/** For drivers who scan a code with the phone's own camera instead of the app. */
export function addCodes(app: Hono) {
  // a partner's page, shown inside the app, leads the driver back to this address
  app.use(IN_BAY, async (context, next) =>
    context.req.header('sec-fetch-dest') === 'iframe' ? context.html(backToMachine) : next(),
  )
  for (const [address, page] of Object.entries(pages))
    app.get(address, context => context.redirect(`/#${page}${new URL(context.req.url).search}`))
}
