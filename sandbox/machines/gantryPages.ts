/*
 * Serves the web pages and the alarm picture that the gantry screens open, takes in accident
 * reports and adds two panels to the desk. Pages and picture are constants in this module, while
 * the reports are kept in memory for as long as the process runs. One panel shows those reports,
 * the other links to app screens that can't be reached from within the app.
 */
import type { Context, Hono } from 'hono'
import type { SafetyAccident } from '../../src/api/system'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
import { answer } from '../service/envelope'
import { webPage } from '../web/layout'
import { addAttentionPictures } from './attentionPictures'

/**
 * Keyed by the path each page is served at, so a new entry gets its route without further code.
 * The body goes to webPage as markup, so text added here must already be valid HTML.
 */
const pages: Record<string, [title: string, body: string]> = {
  '/autowash/coupon/tmallCar.html': [
    '天猫养车洗车券',
    '<h1>请使用支付宝扫码</h1><p>本站夜间仅支持天猫养车洗车券。请打开支付宝，扫描洗车机上的二维码后使用。</p>',
  ],
  '/autowash/notSupport.html': [
    '暂不支持',
    '<h1>本站暂不支持在应用内下单</h1><p>请使用加油站的小程序扫码洗车，或返回后前往附近站点。</p>',
  ],
  '/pay/resetGuide.html': [
    '复位指引',
    `<h1>洗车机停在中途怎么办</h1><h2>1. 看</h2><p>确认洗车机与车辆、人员之间没有接触，途中没有物品。</p>
    <h2>2. 让</h2><p>如果洗车机移回原位时会碰到车辆，请先将车辆后退至距离洗车机 1 米处。</p>
    <h2>3. 复位</h2><p>点击“马上恢复”。洗车机移动时请留在原地，发现危险立即点击“停止复位”。</p>
    <p><small>车辆无法移动或不确定时，请联系客服，不要自行操作。</small></p>`,
  ],
  '/mycenter/recharge/fund-record.html': [
    '资金明细',
    `<h1>资金明细</h1><p style="display:flex;justify-content:space-between">洗车退款<b>+25.00</b></p>
    <p style="display:flex;justify-content:space-between">洗车消费<b>-25.00</b></p><p style="display:flex;justify-content:space-between">充值<b>+100.00</b></p>`,
  ],
}

/** No screen of the app leads to these pages. */
const links = {
  扫码启动: '/#/pages/autowash/startservice?factoryId=3301',
  旧版归位: '/#/subPackageReset/pages/reset?factoryId=3301&refundWay=1',
  离开后恢复: '/#/subPackageReset/pages/resetSpecial?factoryId=3301&from=wash',
}

/**
 * Drawn as SVG text, so the wording can be edited here. The viewBox is 375 by 560, and longer
 * lines must be broken by hand because SVG text doesn't wrap.
 */
const alarmPicture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 560" font-family="PingFang SC, Noto Sans CJK SC, sans-serif" text-anchor="middle">
<rect width="375" height="560" fill="#f5f5f5"/><path d="M0 0h375v210Q187 262 0 210Z" fill="#e5533d"/>
<circle cx="187" cy="92" r="46" fill="#fff" opacity=".2"/><circle cx="187" cy="92" r="33" fill="#fff"/>
<path d="M173 104v-13a14 14 0 0 1 28 0v13Zm-6 0h40v8h-40Z" fill="#e5533d"/><path d="M187 66v-8m-22 16-6-6m50 6 6-6" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
<text x="187" y="176" font-size="24" font-weight="700" fill="#fff">安全事故报警专线</text>
<rect x="16" y="236" width="343" height="300" rx="14" fill="#fff"/>
<g text-anchor="start" font-size="16" fill="#333"><text x="40" y="282" font-size="18" font-weight="700">遇到以下情况，请立即报警</text>
<g fill="#e5533d"><circle cx="48" cy="318" r="5"/><circle cx="48" cy="356" r="5"/><circle cx="48" cy="394" r="5"/></g>
<text x="66" y="324">人员被洗车机挤压、碰撞或受困</text><text x="66" y="362">车辆起火、冒烟或漏油</text><text x="66" y="400">洗车机失控，无法停止</text>
<path d="M40 426h295" stroke="#eee" stroke-width="2"/><text x="40" y="462" font-size="15" fill="#666">接通后请说明站点和现场情况，</text><text x="40" y="488" font-size="15" fill="#666">工作人员会立即停机并赶往现场。</text></g></svg>`

export function addGantryPages(app: Hono, desk: Desk) {
  addAttentionPictures(app)
  for (const [path, [title, body]] of Object.entries(pages))
    app.get(path, (context: Context) => context.html(webPage(title, body)))
  // The path ends in .png but the body is SVG. The content type header tells the browser so;
  // without it the picture wouldn't be drawn.
  app.get('/static-web-new/wechat/images-new/alarm/bg.png', context =>
    context.body(alarmPicture, 200, { 'content-type': 'image/svg+xml' }),
  )

  // Created per call of addGantryPages and shared by the route below and the desk panel.
  const accidents: SafetyAccident[] = []
  app.post('/task/taskSecureAccident/add', async context => {
    // The newest report comes first. A body that isn't valid JSON rejects before unshift, so
    // nothing is added for it.
    accidents.unshift(await context.req.json())
    return answer(context)
  })
  // The state is passed as a function, so each read gets the list as it is then.
  desk.addPanel('accidents', { title: '安全事故报警', state: () => accidents })
  desk.addPanel('gantryLinks', {
    title: '龙门洗车机：短信和网页里的链接',
    state: () => links,
    view: () =>
      Object.entries(links)
        .map(([name, link]) => html`<a href="${link}" target="_blank">${name}</a>`)
        .join(' · '),
  })
}
