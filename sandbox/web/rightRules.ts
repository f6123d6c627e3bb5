/*
 * Holds the rules of the wash passes and turns one set into a web page. Each set has its own
 * chapters and ends with the shared ones; rightRules looks a set up by name and renders each
 * chapter as a heading with a numbered list.
 */
import { html } from '../desk/html'
import { webPage } from './layout'

interface Chapter {
  title: string
  /**
   * Goes into the list item as markup, not as plain text: some rules contain <b> or <u>. A literal
   * < or & must therefore be written as an entity.
   */
  rules: string[]
}

/**
 * Spread at the end of each page's chapters, so a change here alters every set of rules.
 */
const common: Chapter[] = [
  {
    title: '退款与发票',
    rules: [
      '权益自付款后 7 天内未使用的，可联系在线客服全额退款；已经使用的，按已洗次数的门市价扣除后退还余款。',
      '付款后可在“我的 - 开具发票”中申请电子发票。',
    ],
  },
  {
    title: '其他说明',
    rules: [
      '因站点检修、停电或恶劣天气暂停服务的，我们会在站点页面提前说明，受影响的天数将顺延。',
      '<b>请勿转租、转售权益或使用他人车牌洗车，经核实后权益将停止使用。</b>',
      '<u>因本规则产生的争议，双方应先协商解决；协商不成的，可向运营方所在地人民法院起诉。</u>',
    ],
  },
]

/**
 * The keys are the file names in the address without ".html": /active/smooth/ruleA0.html shows
 * ruleA0.
 */
const pages: Record<string, { title: string; chapters: Chapter[] }> = {
  rule: {
    title: '畅洗权益活动规则',
    chapters: [
      {
        title: '可以怎样使用',
        rules: [
          '有效期自付款当天起计算，每天可免费洗车一次，当天未使用的次数不累计。',
          '可用于机器洗车的快洗模式；选择更高模式的，支付差价即可。',
          '可用站点以商品页“点击查看更多可用站点”所列为准。',
        ],
      },
      { title: '车辆', rules: ['权益与账号绑定，每张卡限一辆车使用，更换车辆请在“权益列表”中操作。'] },
      ...common,
    ],
  },
  ruleA0: {
    title: '自助洗畅洗卡活动规则',
    chapters: [
      {
        title: '可以怎样使用',
        rules: [
          '仅限自助洗车机和机器人洗车使用，有效期自付款当天起计算。',
          '购买时绑定一个车牌，洗车时由摄像头识别车牌，识别一致即免费。',
          '每张卡最多可以更换车牌 3 次。',
        ],
      },
      ...common,
    ],
  },
  ruleMerchant: {
    title: '会员条款说明',
    chapters: [
      {
        title: '会员权益',
        rules: [
          '会员卡由商家提供，有效期一年，可在该商家的门店每天免费自助洗车一次。',
          '一张卡可绑定两辆车；未使用的车位可以送给一位亲友，送出后不能收回。',
        ],
      },
      {
        title: '使用限制',
        rules: ['会员卡仅限该商家门店使用，不与其他优惠同享。', '商家停止营业的，剩余天数折算后退还。'],
      },
      ...common,
    ],
  },
}

export function rightRules(name: string) {
  const page = pages[name]
  // Undefined tells the route to answer "not found" instead of showing an empty page.
  if (!page) return undefined
  const chapters = page.chapters.map(
    ({ title, rules }) => `${html`<h2>${title}</h2>`}<ol>${rules.map(rule => `<li>${rule}</li>`).join('')}</ol>`,
  )
  return webPage(
    page.title,
    `<style>ol { margin: 0; padding-left: 1.4em } li { margin-bottom: 8px }</style>${html`<h1 class="name">${page.title}</h1>`}${chapters.join('')}`,
  )
}
