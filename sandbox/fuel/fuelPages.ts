/*
 * Wraps fixed text in webPage to make two pages, a four-step guide to robot refuelling and a
 * notice that an invoice was issued.
 */
import { webPage } from '../web/layout'

export const introductionPage = webPage(
  '加油帮助',
  `<h1 class="name">机器人怎么加油？</h1>
  <ol>
    <li>扫描加油位上的二维码，按提示把车停进黄线内，熄火。</li>
    <li>选择油品、金额和支付方式。需要自己开盖或插卡时，按图完成后回到车里。</li>
    <li>机器人取枪、加油、收枪。整个过程请留在车内，关好车窗。</li>
    <li>手机支付的订单，加完油后在手机上付款。</li>
  </ol>
  <p>遇到紧急情况，请点“紧急停止”，机械臂会立即停下。</p>`,
)

export const invoicePage = webPage(
  '开具发票',
  `<h1 class="name">电子发票</h1>
  <p>发票抬头：个人</p><p>发票内容：车用汽油</p>
  <p>发票已开具，将发送到您的手机。</p>`,
)
