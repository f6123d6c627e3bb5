/*
 * Builds the help page once, with each question as a fold-out that is closed at first. The address
 * picks the one to open.
 */
import { html } from '../desk/html'
import { webPage } from './layout'

/**
 * The id becomes the element's id, so links depend on it: a page address ending in #175 opens the
 * last topic. A fragment that matches no topic opens none. Keep ids unique and unchanged.
 */
const topics: [id: number, question: string, answer: string][] = [
  [101, '怎么开始洗车？', '把车停在洗车区内，熄火、拉好手刹并关好车窗，然后扫描机器上的二维码，按提示支付并启动。'],
  [102, '洗车中途可以暂停吗？', '可以。在服务页面点“暂停”，机器会停下；准备好后点“继续”。暂停期间计时不会停止。'],
  [103, '机器没有启动怎么办？', '请先按页面提示重试启动。仍然无法启动时，订单会自动取消，费用原路退回。'],
  [104, '遇到紧急情况怎么办？', '请立即按下机器旁的红色急停按钮，并拨打客服热线。'],
  [120, '优惠券怎么用？', '支付前会自动选中最划算的一张，您也可以点“优惠券”换成别的。退款后，优惠券会退回账户。'],
  [121, '权益为什么要绑定车牌？', '畅洗权益只能用于绑定的车辆。您可以在选择权益时绑定或更换车牌。'],
  [
    175,
    '泡泡和等级',
    '每次消费都会获得泡泡和成长值。泡泡可以兑换好礼或抵扣洗车费用；成长值达到要求后，会员等级会自动提升。',
  ],
]

export const helpPage = webPage(
  '帮助中心',
  `<style>
    details { border-bottom: 1px solid #ececec }
    summary { padding: 14px 0; font-size: 16px; cursor: pointer }
    details p { color: #555 }
  </style>
  <h1 class="name">帮助中心</h1>
  ${topics.map(([id, question, answer]) => html`<details id="${id}"><summary>${question}</summary><p>${answer}</p></details>`).join('')}
  <script>
    const asked = document.getElementById(location.hash.slice(1))
    if (asked) asked.open = true
  </script>`,
)
