/*
 * Describes the rights of the member levels and serves their list and icons. The place in the
 * array ties everything together: it gives a right its id and the address of its two icons, and
 * the picture route finds the right again from that address. The level is the lowest one that has
 * the right.
 */
import type { Hono } from 'hono'
import type { SentLevelRight } from '../../src/api/member'
import { svg } from '../orders/washPictures'
import { answer } from '../service/envelope'

interface LevelRight extends Pick<SentLevelRight, 'name' | 'useDescription' | 'useRule'> {
  /**
   * A number here so that levels can be compared; it is turned into text when sent.
   */
  level: number
  /** Drawn in lines on a field of 24 by 24. */
  icon: string
}

/**
 * A new entry belongs at the end, as one further up would shift the ids and icon addresses after
 * it. The icon route reads a single digit, so the list has room for nine.
 */
const rights: LevelRight[] = [
  {
    name: '消费得泡泡',
    level: 1,
    icon: '<circle cx="9" cy="14" r="5"/><circle cx="17" cy="9" r="3"/><circle cx="17" cy="18" r="2"/>',
    useDescription: '以会员身份在 Vandrel 洗车，每消费 1 元得 1 个泡泡，洗车完成后自动到账。',
    useRule: '优惠券、权益抵扣的部分不计泡泡。退款后相应的泡泡会收回。',
  },
  {
    name: '生日好礼',
    level: 2,
    icon: '<path d="M4 20h16v-8H4ZM4 16c3 2 5 2 8 0s5-2 8 0M12 12V8M12 4v1"/>',
    useDescription: '生日当月自动赠送一张洗车券，在“好礼券”中查看。',
    useRule: '请先在“我的信息”中填写生日。生日只能修改一次，当月修改的下一年生效。',
  },
  {
    name: '晋级礼包',
    level: 2,
    icon: '<path d="M4 10h16v10H4ZM3 6h18v4H3ZM12 6v14M12 6c-4 0-5-4-2-4 2 0 2 4 2 4s0-4 2-4c3 0 2 4-2 4"/>',
    useDescription: '每次升级都会收到新等级的礼包，自动放入“好礼券”。',
    useRule: '每个等级的礼包只赠送一次。券的有效期为 30 天。',
  },
  {
    name: '会员月卡',
    level: 2,
    icon: '<path d="M3 6h18v12H3ZM3 10h18M7 15h4"/>',
    useDescription: '可以按本等级的价格购买会员月卡，每月享多张洗车券。',
    useRule: '月卡内的券购买后立即到账，30 天内有效。',
  },
  {
    name: '洗车折上折',
    level: 3,
    icon: '<path d="M6 18 18 6"/><circle cx="8" cy="8" r="2.500"/><circle cx="16" cy="16" r="2.500"/>',
    useDescription: '每周二自助洗车享会员价，可以和优惠券同时使用。',
    useRule: '每周限用一次，每次限一辆车。',
  },
  {
    name: '专属客服',
    level: 4,
    icon: '<path d="M5 14v-3a7 7 0 0 1 14 0v3M5 12h3v6H5ZM16 12h3v6h-3ZM19 18c0 2-2 3-5 3"/>',
    useDescription: '拨打客服热线时优先接入。',
    useRule: '服务时间 8:00-22:00。',
  },
  {
    name: '免费吸尘',
    level: 5,
    icon: '<path d="M5 20h5v-6H5ZM7 14V9a4 4 0 0 1 8 0v7h4l1 4h-7"/>',
    useDescription: '每次洗车后可以免费使用吸尘机 15 分钟。',
    useRule: '限有吸尘机的站点，当天有效。',
  },
]

/**
 * At scale 1.35 the field of 24 becomes 32.4, and moved by 14 it sits about in the middle of the
 * 60 wide disc. Rights not held are drawn in grey.
 */
const icon = (drawing: string, held: boolean) =>
  svg(
    60,
    60,
    `<circle cx="30" cy="30" r="30" fill="${held ? '#fff0b0' : '#eef0f2'}"/><g transform="translate(14 14) scale(1.350)" fill="none" stroke="${held ? '#6b4a00' : '#8a9097'}" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`,
  )

/** Members of a higher level keep the rights of the lower ones. */
export const countRights = (level: number) => rights.filter(right => right.level <= level).length

export function addLevelRights(app: Hono) {
  // The drawing is taken out of each entry, so the app gets two picture addresses in place of the
  // markup.
  app.get('/point/pointLevelConfig/listToC', context =>
    answer(
      context,
      rights.map(
        ({ icon: _, level, ...right }, index): SentLevelRight => ({
          ...right,
          id: index + 1,
          // this service writes some of its numbers as text
          level: String(level),
          validIcon: `/club/rights/${index + 1}.svg`,
          invalidIcon: `/club/rights/${index + 1}-off.svg`,
        }),
      ),
    ),
  )
  app.get('/club/rights/:name{\\d(?:-off)?\\.svg}', context => {
    const name = context.req.param('name')
    // 3-off.svg starts with 3 and takes the entry at index 2. The digits 0, 8 and 9 pass the
    // pattern but find no entry, so they end as not found.
    const right = rights[Number(name[0]) - 1]
    if (!right) return context.notFound()
    return context.body(icon(right.icon, !name.includes('off')), 200, { 'content-type': 'image/svg+xml' })
  })
  // Answers without data and saves nothing.
  app.get('/point/ticketLog/autoSaveTicket', context => answer(context))
}
