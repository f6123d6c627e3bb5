/**
 * Describes a message and holds the samples that addMessages gives to each user it finds at start.
 * Their order matters: addMessages derives a letter's age from its position, 7 hours per step, and
 * from the age whether it starts out read. An added letter therefore makes those before it 7 hours
 * older and can turn them read.
 */
export interface Letter {
  category: number
  title: string
  text: string
  jump?: { appRedirectUrl: string; params?: string }
  /** The `msgType` of the push notification. */
  type?: number
  /** The body was cut off on its way. */
  isBroken?: boolean
}

/**
 * Three letters for each of four stations, 12 in one flat list. The first of each three has a type
 * and the others go out as type 0. None has a jump, so their bodies hold just the type and the
 * text.
 */
const washes = ['滨江江南大道站', '钱江新城站', '萧山机场路站', '大运河站'].flatMap(station => [
  { category: 3, title: '洗车完成', text: `您在${station}的洗车已完成，来评价一下吧`, type: 1 },
  { category: 3, title: '洗车开始', text: `${station}的洗车机已启动，请留在车内，关闭门窗` },
  { category: 3, title: '门店营业提醒', text: `${station}今晚 22:00 起例行保养，次日 7:00 恢复营业` },
])

/** The oldest first. */
export const sampleLetters: Letter[] = [
  {
    category: 6,
    title: '如何注销账号',
    text: '账号只能由本人申请注销，点开查看办理方式',
    jump: { appRedirectUrl: '/subPackageMycenter/pages/closingAnAccount' },
  },
  {
    category: 5,
    title: '快洗 3 次卡包上新',
    text: '90 天内有效，全部站点可用',
    // an address from before the mall moved
    jump: { appRedirectUrl: '/pages/mail/productDetail/index', params: 'productCode=PACK9101' },
  },
  {
    category: 5,
    title: '邮储银行支付日',
    text: '支付 1 元，得 5 元洗车立减券',
    jump: { appRedirectUrl: '/active/bankPayDay.html' },
    type: 2,
  },
  ...washes,
  { category: 5, title: '周末洗车日', text: '周六周日精洗立减 5 元，附近门店均可参加', type: 2 },
  {
    category: 5,
    title: '两张新券已到账',
    text: '机洗立减 8 元券和自助洗车 9 折券已放入您的券包，月底前有效。点开看看哪些门店可以使用。',
    jump: { appRedirectUrl: '/subPackageAccount/pages/mycoupons', params: 'from=msg' },
    type: 3,
  },
  {
    category: 6,
    title: '泡泡可以兑换好礼了',
    text: '您的泡泡已满 1000 个，去会员俱乐部挑一件礼物',
    jump: { appRedirectUrl: '/pages/index/index?index=1&target=goods' },
  },
  {
    category: 6,
    title: '邀请您参加满意度调查',
    text: '只需一分钟，告诉我们哪里可以做得更好',
    jump: { appRedirectUrl: '/subPackageMycenter/satisfactionSurvey/index' },
  },
  {
    category: 3,
    title: '洗车完成，来评价一下吧',
    text: '您的评价会帮助门店做得更好',
    jump: { appRedirectUrl: '/pages/index/index?index=3' },
    type: 1,
  },
]
