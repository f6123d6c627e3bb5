/*
 * Defines the member levels with their colours and monthly cards, and draws the matching pictures
 * as SVG on request. A level is known by its place in `levels`, counted from 1: `lookOf` puts that
 * number into the picture addresses, and the route in `addLevelPictures` turns it back into the
 * level. Both the styles and the drawings take their colours from the same `Paint`, so a page and
 * its pictures stay in tune.
 */
import type { Hono } from 'hono'
import type { LevelLook, SentMonthlyCardItem } from '../../src/api/member'

interface Paint {
  /** The colours of the card, from its upper left to its lower right corner. */
  light: string
  deep: string
  ink: string
  button: string
  top: string
}

interface Level {
  name: string
  /**
   * The lowest value that belongs to the level. It ends where the next one in the list begins.
   */
  from: number
  paint: Paint
  /**
   * Left out where a level has no card to buy, as for the first one.
   */
  monthlyCard?: { price: number; coupons: (SentMonthlyCardItem & { ticketName: string; produceNum: number })[] }
}

const monthlyCard = (price: number, washes: number, dryings: number) => ({
  price,
  coupons: [
    { picture: '/mall/products/selfWash.svg', ticketName: '自助洗车 5 元券', produceNum: washes },
    { picture: '/mall/products/dry.svg', ticketName: '风干加时券', produceNum: dryings },
  ],
})

/**
 * Sorted by `from`, lowest first. The place in the list is also the number in the picture
 * addresses, so inserting a level shifts the pictures of those after it. Going up, the card gets
 * cheaper while its coupons grow, from 19.9 with 4 + 2 to 16.9 with 6 + 6.
 */
export const levels: Level[] = [
  {
    name: '新手',
    from: 0,
    paint: { light: '#eef6fc', deep: '#c3e0f4', ink: '#1f3d52', button: '#2c6288', top: '#1f3d52' },
  },
  {
    name: '白银级',
    from: 50,
    paint: { light: '#f6f8fa', deep: '#c9d3de', ink: '#2e3a47', button: '#4d6074', top: '#2e3a47' },
    monthlyCard: monthlyCard(19.9, 4, 2),
  },
  {
    name: '黄金级',
    from: 500,
    paint: { light: '#fff4d6', deep: '#f5cf79', ink: '#553c05', button: '#80590a', top: '#553c05' },
    monthlyCard: monthlyCard(18.9, 4, 4),
  },
  {
    name: '铂金级',
    from: 2000,
    paint: { light: '#f1effb', deep: '#c5bfe8', ink: '#39315f', button: '#5d5296', top: '#39315f' },
    monthlyCard: monthlyCard(17.9, 5, 5),
  },
  {
    name: '黑金级',
    from: 6000,
    paint: { light: '#efe3c8', deep: '#c6a566', ink: '#2b2313', button: '#6b4f17', top: '#1d1d22' },
    monthlyCard: monthlyCard(16.9, 6, 6),
  },
]

/**
 * `number` has to be the place of this level counted from 1, or the pictures show the colours of
 * another level.
 */
export const lookOf = ({ paint }: Level, number: number): LevelLook => ({
  color: paint.ink,
  cardBg: `/carwash/v4/vip/card-${number}.svg`,
  cardTagBg: paint.ink,
  cardTagColor: paint.light,
  cardProgressGradient: `linear-gradient(90deg, ${paint.ink} 0%, ${paint.ink} 100%)`,
  // white text has to be readable on this
  topGradient: `linear-gradient(180deg, ${paint.top} 0%, ${paint.button} 100%)`,
  monthlyCardBg: `/carwash/v4/vip/monthly-${number}.svg`,
  btnColor: paint.button,
  cardBtnBg: paint.ink,
  cardBtnColor: paint.light,
})

const svg = (width: number, height: number, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}</svg>`

/**
 * Drawings that use this fill with `url(#g)`. The id may repeat because each picture is a document
 * of its own; two of them put inline into one page would clash.
 */
const ground = ({ light, deep }: Paint) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>`

const foam =
  '<g fill="#fff" fill-opacity=".18" stroke="#fff" stroke-opacity=".35"><circle cx="278" cy="20" r="44"/><circle cx="222" cy="70" r="15"/><circle cx="300" cy="96" r="22"/><circle cx="190" cy="26" r="7"/></g>'

/**
 * Reaches from x 5 to 25 and from y 6 to 24, so its middle is at 15, 15. That is the centre of the
 * icon, which uses it as it is. The others shift it to the middle of their small card: in the
 * banner 11 + 15 = 26, half of the card's width of 52.
 */
const crown = 'M5 9.5l5.500 4L15 6l4.500 7.500 5.500-4-2 14.500H7Z'

/**
 * The keys are the first part of the file names that the route accepts, so renaming one changes
 * its address.
 */
const drawings: Record<string, (paint: Paint) => string> = {
  card: paint => svg(311, 172, `${ground(paint)}<rect width="311" height="172" fill="url(#g)"/>${foam}`),
  // Has a gradient of its own, from top to bottom, that ends in light grey instead of a colour of
  // the level.
  monthly: paint =>
    svg(
      375,
      260,
      `<defs><linearGradient id="m" x2="0" y2="1"><stop stop-color="${paint.deep}"/><stop offset=".75" stop-color="${paint.light}"/><stop offset="1" stop-color="#f5f5f5"/></linearGradient></defs><rect width="375" height="260" fill="url(#m)"/><g fill="#fff" fill-opacity=".3"><circle cx="352" cy="40" r="52"/><circle cx="262" cy="60" r="14"/><circle cx="20" cy="196" r="30"/></g><g transform="translate(242 82) rotate(8 50 32)"><rect width="104" height="68" rx="9" fill="${paint.ink}"/><path transform="translate(30 10) scale(1.500)" d="${crown}" fill="${paint.deep}"/></g>`,
    ),
  goods: paint =>
    svg(
      104,
      104,
      `${ground(paint)}<rect width="104" height="104" fill="url(#g)"/><g transform="translate(14 26) rotate(-6 38 25)"><rect width="76" height="50" rx="7" fill="${paint.ink}"/><path transform="translate(20.500 6) scale(1.170)" d="${crown}" fill="${paint.deep}"/></g>`,
    ),
  icon: paint =>
    svg(
      30,
      30,
      `${ground(paint)}<circle cx="15" cy="15" r="15" fill="url(#g)"/><path d="${crown}" fill="${paint.ink}"/>`,
    ),
  banner: paint =>
    svg(
      327,
      56,
      `${ground(paint)}<rect width="327" height="56" fill="url(#g)"/><g transform="translate(14 10) rotate(-6 26 18)"><rect width="52" height="34" rx="5" fill="${paint.ink}"/><path transform="translate(11 2)" d="${crown}" fill="${paint.deep}"/></g>` +
        `<g fill="${paint.ink}" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif"><text x="82" y="26" font-size="15" font-weight="600">会员月卡</text><text x="82" y="43" font-size="11">每月洗车券，随到随洗</text></g>` +
        `<rect x="249" y="15" width="64" height="26" rx="13" fill="${paint.ink}"/><text x="281" y="32.500" font-size="12" text-anchor="middle" fill="${paint.light}" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif">看看月卡</text>`,
    ),
}

export function addLevelPictures(app: Hono) {
  // One digit is allowed, which is enough for nine levels. The name part can't contain a hyphen,
  // so the split below gives exactly two parts.
  app.get('/carwash/v4/vip/:name{\\w+-\\d\\.svg}', context => {
    const [kind, number] = context.req.param('name').slice(0, -'.svg'.length).split('-')
    // For `card-3.svg` this takes `levels[2]`, 黄金级. Numbers without a level, such as 0 or 6, give
    // undefined and end in a 404.
    const level = levels[Number(number) - 1]
    if (!level || !drawings[kind]) return context.notFound()
    return context.body(drawings[kind](level.paint), 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'max-age=86400',
    })
  })
}
