/*
 * Serves the two legal texts, the user agreement and the privacy policy, as complete HTML pages.
 * The agreement is built from the chapters that the app itself uses, so both show the same
 * wording; the privacy text is kept here as title and text pairs.
 */
import { chapters, preamble } from '../../src/components/agreement/agreementText'
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * Flattens one level, so [['a', 'b'], ['c']] gives three paragraphs. Asterisks in the shared text
 * are dropped, as they would show up literally in HTML.
 */
const paragraphs = (blocks: string[][]) =>
  blocks
    .flat()
    .map(text => html`<p>${text.replaceAll('*', '')}</p>`)
    .join('')

const privacy = [
  ['我们收集什么', '手机号用于登录和订单通知；位置用于推荐附近的洗车站点；车牌用于识别您的车辆和开启设备。'],
  ['我们如何使用', '这些信息只用于提供洗车、支付、会员和客服服务。未经您的同意，我们不会向第三方提供。'],
  ['您的权利', '您可以在“我的信息”中查看和修改资料，在“设置”中管理权限，也可以随时注销账号。'],
  ['联系我们', '对隐私政策有任何疑问，请通过在线客服与我们联系。'],
]

export const agreementPage = () =>
  webPage(
    '用户服务协议',
    `<h1 class="name">用户服务协议</h1>${paragraphs(preamble)}${chapters
      .map(({ title, blocks }) => html`<h2>${title}</h2>` + paragraphs(blocks))
      .join('')}`,
  )

export const privacyPage = () =>
  webPage(
    '隐私政策',
    `<h1 class="name">隐私政策</h1>${privacy.map(([title, text]) => html`<h2>${title}</h2><p>${text}</p>`).join('')}`,
  )
