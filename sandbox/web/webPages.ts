/*
 * Registers the sandbox's web pages with the server, under the paths that the app opens. The
 * handlers only read the query or path and pass plain values to the page builders, which return
 * the HTML.
 */
import type { Hono } from 'hono'
import { bindCarPage, carsPage, chooseCarPage } from './carsPage'
import { chatPage } from './chatPage'
import { companyPage } from './companyPage'
import { helpPage } from './helpPage'
import { agreementPage, privacyPage } from './legalPage'
import { pausePage } from './pausePage'
import { redemptionPage } from './redemptionPage'
import { rightRules } from './rightRules'
import { testPage } from './testPage'

/** The same computer under another name is another origin, which the app doesn't trust. */
function otherOrigin(address: string) {
  const url = new URL(address)
  url.hostname = url.hostname === 'localhost' ? '127.0.0.1' : 'localhost'
  return url.href
}

export function addWebPages(app: Hono) {
  // Any non-empty isPrivacy selects the privacy policy, even "0" or "false", because the query
  // value is a string.
  app.get('/mycenter/agreement.html', context =>
    context.html(context.req.query('isPrivacy') ? privacyPage() : agreementPage()),
  )
  app.get('/im/qiYu.html', context => {
    const { name = '', sourceIM = '' } = context.req.query()
    return context.html(chatPage(name, sourceIM))
  })
  app.get('/mycenter/autoNo/cars.html', context => {
    const { userEquitiesId, autoNo = '', type } = context.req.query()
    // Comes before the check of type: an address with userEquitiesId is for binding a plate,
    // whatever else it says.
    if (userEquitiesId) return context.html(bindCarPage(userEquitiesId, autoNo))
    return context.html(type === 'check' ? chooseCarPage(autoNo) : carsPage())
  })
  // The pattern admits only word characters before ".html". "rule.html" is cut to "rule", the key
  // that rightRules expects; a name without rules gives a 404.
  app.get('/active/smooth/:name{\\w+\\.html}', context => {
    const page = rightRules(context.req.param('name').slice(0, -'.html'.length))
    return page ? context.html(page) : context.notFound()
  })
  app.get('/active/actRedemption.html', context => context.html(redemptionPage))
  app.get('/mycenter/help/autowashStrategy.html', context => context.html(helpPage))
  app.get('/autowash/autowashPause.html', context =>
    context.html(pausePage(context.req.query('f_status') ?? '', context.req.query('factoryId') ?? '')),
  )
  app.get('/index.html', context => context.html(companyPage()))
  // Without a step the count starts at 0, and each page links to the next number.
  app.get('/test/messages.html', context =>
    context.html(testPage(otherOrigin(context.req.url), Number(context.req.query('step') ?? 0))),
  )
  app.get('/test/unframed.html', context => {
    // Forbids browsers to show this page in a frame, which gives the test page an address that
    // can't be embedded.
    context.header('x-frame-options', 'DENY')
    return context.html(companyPage())
  })
}
