/*
 * Serves the operator's plain web pages: articles, the old ticket page, the bank's pages and a
 * page with one help picture. The articles and the ticket page are built once when the module
 * loads and sent unchanged. The bank and picture pages are built for each request, because they
 * show values from its query.
 */
import type { Hono } from 'hono'
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * The order of the pairs is the order of the sections on the page.
 */
type Text = [heading: string, text: string][]

/**
 * Joins the sections without a separator, because the default of `join` would put commas between
 * them on the page.
 */
const article = (title: string, texts: Text) =>
  webPage(
    title,
    html`<h1 class="name">${title}</h1>` +
      texts.map(([heading, text]) => html`<h2>${heading}</h2><p>${text}</p>`).join(''),
  )

const articles: Record<string, string> = {
  '/active/invite/rule.html': article('好友助力规则', [
    ['怎么参加', '登录后发起助力，把邀请发给微信好友。好友在有效时间内助力成功，您的洗车券会自动到账。'],
    ['谁可以助力', '新用户，或 30 天内没有洗过车的用户。每位好友对同一次邀请只能助力一次，不能给自己助力。'],
    ['奖励', '发起人得夜间立洗券；好友助力后立即得到洗车抵扣券和精洗折扣券。券在“好礼券”中查看，7 日内可用。'],
    ['有效时间', '每次邀请 24 小时内有效，过期后可以再次发起。'],
  ]),
  '/active/rule/citicBank.html': article('信用卡活动规则', [
    ['活动对象', '通过本页面申请并成功激活信用卡的新用户。'],
    ['洗车权益', '激活后每月可用 9 积分在指定站点洗车一次，全年 12 次。当月未使用的次数不累计。'],
    ['说明', '信用卡的审批和积分规则以银行为准。权益发放如有疑问，请联系客服。'],
  ]),
  '/active/gas-freewash-micro.html': article('加油送洗车', [
    ['怎么领取', '在合作油站加油满 200 元，凭小票请现场人员发放一张快洗券。'],
    ['怎么使用', '洗车券在“好礼券”中查看，洗车时自动抵扣，30 天内有效。'],
  ]),
  '/notice/direct-join.html': article('直营与加盟', [
    ['直营站点', '由Vandrel自己开设和管理，标有“直营”。'],
    ['加盟站点', '由合作伙伴投资和管理，使用同样的洗车机，标有“加盟”。价格和营业时间可能不同。'],
    ['优惠', '有些优惠券只能在直营或加盟站点使用，券上会写明。'],
  ]),
  '/autowash/autowashIntroduce.html': article('洗车介绍', [
    ['自助洗车', '扫码开机，高压水枪、泡沫和吹风随时切换，按时间计费。'],
    ['机器人洗车', '停好车、熄火，机器人按车型自动清洗，约 15 分钟。'],
    ['洗车前', '请关好车窗和天窗，收起天线，确认车上没有贵重物品外露。'],
  ]),
}

/** Paper tickets are no longer sold, but the app can still open them by an old address. */
const ticketPage = webPage(
  '洗车票',
  `<h1 class="name">洗车票</h1>
  <p>纸质洗车票活动已经结束。未使用的洗车票可以联系客服，换成洗车券。</p>
  <button class="plain">查看这张洗车票</button>
  <script>
    const page = '/pages/active/washTicket/index' + location.search
    document.querySelector('button').onclick = () =>
      parent === self ? location.assign('/#' + page) : send({ redirectUrl: page })
  </script>`,
)

/**
 * The mobile number comes from the query and goes through `html`. `title` and `button` are
 * inserted as they stand, so pass only fixed text for them. The button merely changes its own
 * label and disables itself; nothing is sent.
 */
const bankPage = (title: string, mobile: string, button: string) =>
  webPage(
    title,
    `<h1>${title}</h1>${html`<p>申请手机号：${mobile}</p>`}<p>这里是银行的页面，资料由银行审核。</p><button onclick="this.textContent='已提交，请等待银行审核';this.disabled=true">${button}</button>`,
  )

/**
 * Both values come from the query, so the whole markup goes through `html`. The title also serves
 * as the picture's alternative text.
 */
const picturePage = (title: string, address: string) =>
  webPage(
    title,
    html`<h1 class="name">${title}</h1><img src="${address}" alt="${title}" style="display:block;width:100%;max-width:340px;margin:0 auto">`,
  )

export function addClubPages(app: Hono) {
  // The keys of `articles` are the routes, so a new entry is served without further code.
  for (const [path, page] of Object.entries(articles)) app.get(path, context => context.html(page))
  // The page's script hands its own query on to the app's page: '?id=5' leads to
  // '/pages/active/washTicket/index?id=5'. Inside a frame it asks the parent to go there;
  // otherwise it changes the address itself.
  app.get('/active/act-washticket.html', context => context.html(ticketPage))
  app.get('/bank/apply.html', context =>
    context.html(bankPage('信用卡申请', context.req.query('mobile') ?? '', '提交申请')),
  )
  app.get('/bank/card.html', context =>
    context.html(bankPage('信用卡权益', context.req.query('mobile') ?? '', '领取权益')),
  )
  // Missing values become empty text, so the page opens even without a query.
  app.get('/mycenter/help/img.html', context => {
    const { title = '', img = '' } = context.req.query()
    return context.html(picturePage(title, img))
  })
}
