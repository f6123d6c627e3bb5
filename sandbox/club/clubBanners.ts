/*
 * Draws the club's banners as SVG and lists them by their place in the app. A look holds colours,
 * words and a drawing, and a shape holds the measures; the picture route combines the two from the
 * name it is asked for. The list entries carry only picture addresses, so their look and shape
 * have to match what that route can read. A switch on the desk empties the lists but leaves the
 * pictures reachable.
 */
import type { Hono } from 'hono'
import type { SentBanner } from '../../src/api/activities'
import type { Desk } from '../desk/desk'
import { car, shapes, svg } from '../orders/washPictures'
import { answer } from '../service/envelope'
import { linkFrom } from '../web/layout'

const font = 'font-family="PingFang SC, HarmonyOS Sans SC, Noto Sans CJK SC, sans-serif"'

/**
 * The drawing is SVG markup in its own coordinates, meant for a field of about 120 by 84 that the
 * banner functions move and scale. The colours run from ground at the upper left to deep at the
 * lower right.
 */
interface Look {
  ground: string
  deep: string
  title: string
  text: string
  drawing: string
}

const parked = `<g transform="translate(0 22) scale(1.050)">${car(shapes.suv, '#ffc400', '#fff8dc')}</g>`
const card =
  '<g transform="rotate(-8 60 40)"><rect x="14" y="14" width="94" height="60" rx="8" fill="#b3272d"/><path d="M14 30h94" stroke="#7d1418" stroke-width="10"/><rect x="24" y="50" width="24" height="14" rx="3" fill="#ffd86b"/></g>'
/**
 * The bodies end at y 82, the number by which banner sets them on the lower edge. Another height
 * here needs the same change there.
 */
const friends =
  '<g fill="#fff"><circle cx="34" cy="34" r="15"/><path d="M8 82c2-20 12-28 26-28s24 8 26 28Z"/></g><g fill="#ffd500"><circle cx="80" cy="26" r="17"/><path d="M50 82c2-24 14-32 30-32s28 8 30 32Z"/></g>'
const gift =
  '<rect x="22" y="36" width="76" height="46" rx="6" fill="#fff"/><rect x="16" y="24" width="88" height="18" rx="5" fill="#ffd500"/><path d="M60 24v58" stroke="#ff6b3d" stroke-width="10"/><path d="M60 24c-20 0-24-18-12-18 10 0 12 18 12 18s2-18 12-18c12 0 8 18-12 18" fill="none" stroke="#ff6b3d" stroke-width="6"/>'

const book =
  '<path d="M60 20C44 8 26 8 10 14v62c16-6 34-6 50 6 16-12 34-12 50-6V14C94 8 76 8 60 20Z" fill="#fff"/><path d="M60 20v62M22 30q14-4 26 2M22 46q14-4 26 2M72 32q12-6 26-2M72 48q12-6 26-2" fill="none" stroke="#5fb58a" stroke-width="5" stroke-linecap="round"/>'
const clock =
  '<circle cx="60" cy="44" r="38" fill="#fff"/><path d="M60 20v24l16 12" fill="none" stroke="#8f7fd6" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>'

/**
 * The keys are the first part of a picture's address. They have to consist of word characters,
 * because a hyphen separates the look from the shape.
 */
const looks: Record<string, Look> = {
  invite: {
    ground: '#ff9a62',
    deep: '#ff6b3d',
    title: '好友助力',
    text: '夜间洗车低至 2 元',
    drawing: friends,
  },
  bank: { ground: '#ffe3c4', deep: '#fbc48c', title: '信用卡洗车礼', text: '办卡享 9 积分洗车', drawing: card },
  wash: { ground: '#bfe3f7', deep: '#8fcbec', title: '洗车券天天有', text: '购买券包，最低 5 折', drawing: parked },
  member: { ground: '#fff0a8', deep: '#ffd95e', title: 'Vel 会员', text: '洗车得泡泡，泡泡换好礼', drawing: gift },
  tips: { ground: '#cdeedb', deep: '#93d6b2', title: '洗车小知识', text: '三种洗法，一看就会', drawing: book },
  soon: { ground: '#e2dcfa', deep: '#bdb1ee', title: '敬请期待', text: '更多活动正在准备', drawing: clock },
}

/**
 * Width and height are in pixels, title and text are font sizes, and size scales the drawing.
 */
const shapesOf = {
  strip: { width: 375, height: 60, title: 18, text: 12, size: 0.6 },
  card: { width: 351, height: 148, title: 24, text: 14, size: 1 },
}

function banner({ ground, deep, title, text, drawing }: Look, shape: keyof typeof shapesOf) {
  // The font sizes stay together in type, because title and text already name the words of the
  // look.
  const { width, height, size, ...type } = shapesOf[shape]
  // people stand on the lower edge, everything else is in the middle
  const top = drawing === friends ? height - 82 * size : height / 2 - 42 * size
  // On a card the friends start at 148 - 82 = 66 and other drawings at 74 - 42 = 32. On a strip,
  // at size 0.6, it is 10.8 and 4.8. The drawing keeps to the right: on a card its left edge is at
  // 351 - 129 - 12 = 210.
  return svg(
    width,
    height,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${ground}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#g)"/><g fill="#fff" opacity=".3"><circle cx="${width - 21}" cy="8" r="30"/><circle cx="196" cy="${height}" r="18"/><circle cx="12" cy="${height - 6}" r="10"/></g><g ${font} fill="#2b2116"><text x="${width / 13}" y="${height / 2 - 2}" font-size="${type.title}" font-weight="700">${title}</text><text x="${width / 13}" y="${height / 2 + type.text + 5}" font-size="${type.text}">${text}</text></g><g transform="translate(${width - 129 * size - 12} ${top}) scale(${size})">${drawing}</g>`,
  )
}

/**
 * A picture for chats, without words. At scale 1.5 a drawing 120 wide takes 180 of the 250, which
 * leaves 35 on both sides.
 */
const chatPicture = ({ ground, deep, drawing }: Look) =>
  svg(
    250,
    200,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${ground}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs><rect width="250" height="200" fill="url(#g)"/><g fill="#fff" opacity=".35"><circle cx="226" cy="20" r="34"/><circle cx="28" cy="170" r="22"/><circle cx="44" cy="36" r="9"/></g><g transform="translate(35 28) scale(1.500)">${drawing}</g>`,
  )

/**
 * An entry without a jump address is marked as not clickable. The picture address is put together
 * from look and shape, so soon and card give /club/banners/soon-card.svg.
 */
const resource = (resourceId: number, name: string, look: string, shape: 'strip' | 'card', jumpKeyWord = '') =>
  ({
    resourceId,
    name,
    pictureUrl: `/club/banners/${look}-${shape}.svg`,
    isJump: !!jumpKeyWord,
    jumpKeyWord,
  }) satisfies SentBanner

const INVITE = '/subPackageActivity/pages/inviteNewer/index'
const BANK = '/subPackageActivity/pages/citicBank/index'
const SHOP = '/subPackageMall/pages/mail/index'

/** By place: 1 is the list of activities, 4 the coupons. */
const banners: Record<string, SentBanner[]> = {
  1: [
    resource(1101, '好友助力', 'invite', 'card', INVITE),
    resource(1102, '信用卡洗车礼', 'bank', 'card', BANK),
    resource(1103, '洗车券包', 'wash', 'card', SHOP),
    resource(1104, '会员中心', 'member', 'card', '/subPackageMycenter/pages/memberCenter/index'),
    resource(1105, '洗车小知识', 'tips', 'card', '/autowash/autowashIntroduce.html'),
    resource(1106, '敬请期待', 'soon', 'card'),
  ],
  4: [
    resource(1401, '好友助力', 'invite', 'strip', INVITE),
    resource(1402, '洗车券包', 'wash', 'strip', `${SHOP}?target=coupon`),
  ],
}

export function addClubBanners(app: Hono, desk: Desk) {
  // Shared by the list route and the switches, so a switch takes effect with the next request.
  let empty = false
  app.get('/activity/api/app/resource/getBannerList', context => {
    // Withdrawn banners and unknown places both give an empty list, not an error.
    const placed = empty ? [] : (banners[context.req.query('position') ?? ''] ?? [])
    return answer(
      context,
      placed.map(one => ({ ...one, jumpKeyWord: linkFrom(context, String(one.jumpKeyWord ?? '')) })),
    )
  })
  app.get('/club/banners/:name{\\w+-\\w+\\.svg}', context => {
    // Without the ending, invite-chat.svg becomes invite and chat. The route's pattern allows
    // exactly one hyphen, so there are always two parts.
    const [look, shape] = context.req.param('name').slice(0, -4).split('-')
    if (!looks[look]) return context.notFound()
    // Any shape other than chat and card is drawn as a strip.
    const picture =
      shape === 'chat' ? chatPicture(looks[look]) : banner(looks[look], shape === 'card' ? 'card' : 'strip')
    return context.body(picture, 200, { 'content-type': 'image/svg+xml' })
  })

  // The address ends in .png but the body is SVG, so the content type has to say so.
  app.get('/carwash/v4/goods/rightBindShare.png', context =>
    context.body(chatPicture(looks.wash), 200, { 'content-type': 'image/svg+xml' }),
  )
  // the app shows these when no campaign is running
  const always = '/static-web-new/wechat/images/vip'
  // The constant assertion keeps strip and card as literal types, which banner asks for.
  for (const [name, shape] of [
    ['my_coupon_banner.jpg', 'strip'],
    ['main_banner_image_20221222.jpg', 'card'],
  ] as const)
    app.get(`${always}/${name}`, context =>
      context.body(banner(looks.wash, shape), 200, { 'content-type': 'image/svg+xml' }),
    )

  // Returns the handler instead of running it. The value is for empty, so showing passes false and
  // hiding passes true.
  const place = (next: boolean) => () => {
    empty = next
  }
  desk.addPanel('clubBanners', {
    title: '活动横幅',
    state: () => ({ 显示: !empty }),
    switches: { show: { label: '显示', run: place(false) }, hide: { label: '撤下', run: place(true) } },
  })
}
