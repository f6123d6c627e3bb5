import type { Hono } from 'hono'

/** The web pages that the codes name, and the app's page for each. */
const pages = {
  '/pay/autowash.html': '/subPackageNormalWash/pages/startService',
  '/pay/autowash-tunnel.html': '/subPackageAutowash/pages/index',
  '/pay/autowash-a0.html': '/subPackageAutowash/pages/washA0/index',
  '/pay/autowash-a02.html': '/subPackageAutowash/pages/washA02/index',
  '/pay/kestroWash.html': '/subPackageKestro/pages/selfWashReady/selfWashReady',
  '/halvo/halvoRefuel.html': '/subPackageHalvo/pages/hvGuide/hvGuide',
}

/** Who scans a code with the phone's own camera lands in the app, too. */
export function addCodes(app: Hono) {
  for (const [address, page] of Object.entries(pages))
    app.get(address, context => context.redirect(`/#${page}${new URL(context.req.url).search}`))
}
