/*
 * Draws the home page's pictures as SVG and serves them by name. Small helpers return pieces of
 * markup as strings, and larger drawings are made by joining these pieces; SVG paints in document
 * order, so a later piece covers an earlier one. The drawings are built once, when the module
 * loads, and put in a table with their sizes. The route only looks a name up there and wraps the
 * entry with svg().
 */
import type { Hono } from 'hono'
import { car, type Shape, shapes, svg } from '../orders/washPictures'

const INK = '#2b3440'
const font = 'font-family="PingFang SC, HarmonyOS Sans SC, Noto Sans CJK SC, sans-serif"'

/**
 * The y is the text's baseline, not its top. A look that is passed in replaces the default whole,
 * so it must bring its own fill and, if wanted, its weight. The text enters the markup as it
 * stands, so characters such as & or < would need escaping first.
 */
const write = (x: number, y: number, size: number, text: string, look = `fill="${INK}" font-weight="700"`) =>
  `<text x="${x}" y="${y}" font-size="${size}" ${font} ${look}>${text}</text>`

const quiet = 'fill="#46545f"'
/**
 * With this anchor x is the middle of the text; without it, x is where the text starts.
 */
const middle = `fill="${INK}" font-weight="700" text-anchor="middle"`
const quietMiddle = `${quiet} text-anchor="middle"`

/**
 * The gradient runs from top to bottom unless another direction is given. Its id is fixed, so a
 * drawing can hold only one gradient: a second would share the id "g".
 */
const fade = (from: string, to: string, direction = 'x2="0" y2="1"') =>
  `<linearGradient id="g" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`
/**
 * Must match the size given for the drawing in the table below, or the background leaves a gap or
 * is cut off.
 */
const ground = (width: number, height: number, from: string, to: string, direction?: string) =>
  `${fade(from, to, direction)}<rect width="${width}" height="${height}" fill="url(#g)"/>`

/**
 * Scatters circles without randomness, so a picture looks the same after each start. The
 * remainders keep the centres inside the given area: with a width of 160 and a height of 150,
 * index 3 gives x = 200 % 160 = 40, y = 140 and a radius of 3 + 3 * 2.5 = 10.5.
 */
const bubbles = (count: number, width: number, height: number, opacity = 0.6) =>
  Array.from({ length: count }, (_, index) => {
    const [x, y] = [(index * 61 + 17) % width, (index * 43 + 11) % height]
    return `<circle cx="${x}" cy="${y}" r="${3 + (index % 4) * 2.5}" fill="#fff" opacity="${opacity}"/>`
  }).join('')

/**
 * The drawing is scaled about its own origin and then moved, so x and y are not scaled themselves.
 * With place(207, 93, 1.02, …) the point (100, 50) lands on (309, 144).
 */
const place = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`

/**
 * Placed in the car's own coordinates. It has to be joined to the car inside the same place()
 * call, so that both move and scale together.
 */
const foam = [
  [24, 22, 6],
  [37, 11, 8],
  [54, 7, 9],
  [71, 8, 7],
  [85, 16, 8],
  [101, 24, 5],
]
  .map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" stroke="#d5eaf7"/>`)
  .join('')

/**
 * Only x varies. From y = 74 a brush reaches down to 152, just above the floor that the banner
 * paints from 160.
 */
const brush = (x: number) =>
  `<g transform="translate(${x} 74)"><rect width="20" height="78" rx="9" fill="#3f92dd"/><path d="M0 14 20 4M0 30 20 20M0 46 20 36M0 62 20 52M4 76 20 68" stroke="#a6d3f6" stroke-width="3"/></g>`

/**
 * Each entry is x, width and height. The top is 170 - height, so a tower of 70 starts at y = 100
 * and all stand on the same line; the banner's floor then covers their lowest 10 units.
 */
const towers = [
  [0, 46, 70],
  [40, 30, 96],
  [78, 40, 58],
  [126, 34, 84],
  [330, 45, 90],
]
  .map(([x, width, height]) => `<rect x="${x}" y="${170 - height}" width="${width}" height="${height}" rx="3"/>`)
  .join('')

/**
 * The order is the depth: towers, floor, arch, brushes, then the car with its foam. The brushes at
 * 198 and 316 are 20 wide and so stand just inside the legs of the arch, which end at 196 and
 * begin at 338.
 */
const banner =
  ground(375, 214, '#8fd0f5', '#eaf7fe') +
  `<g fill="#fff" opacity=".32">${towers}</g><path d="M0 160H375V214H0Z" fill="#cfe2ee"/>` +
  '<path d="M178 160V80a26 26 0 0 1 26-26H330a26 26 0 0 1 26 26V160H338V84a12 12 0 0 0-12-12H208a12 12 0 0 0-12 12V160Z" fill="#fff"/><path d="M178 84h18v10h-18ZM338 84h18v10h-18Z" fill="#fce032"/>' +
  brush(198) +
  brush(316) +
  place(207, 93, 1.02, car(shapes.sedan, '#ffcb05') + foam) +
  bubbles(9, 160, 150, 0.5) +
  write(20, 121, 25, '全自动洗车') +
  write(20, 144, 13, '人不下车，最快 3 分钟', quiet)

const strip =
  ground(343, 36, '#3a3226', '#6b5327', 'x2="1" y2="0"') +
  '<path d="M16 24 14 12 20 17 25 10 30 17 36 12 34 24Z" fill="#ffd95e"/>' +
  write(46, 23, 13, '畅洗月卡，每月多洗几次', 'fill="#ffe9ad"') +
  '<rect x="268" y="7" width="62" height="22" rx="11" fill="#ffe08a"/>' +
  write(299, 22, 12, '去看看', 'fill="#4a3607" font-weight="600" text-anchor="middle"')

const weekend =
  ground(343, 146, '#ffe36a', '#ffc531', 'x2="1" y2="1"') +
  '<circle cx="268" cy="78" r="66" fill="#fff" opacity=".35"/>' +
  bubbles(10, 343, 140, 0.45) +
  place(206, 52, 1.08, car(shapes.suv, '#fff', '#cfeafa') + foam) +
  write(20, 56, 24, '周末洗车日') +
  write(20, 80, 13, '周六周日精洗立减 5 元', 'fill="#5b4a12"') +
  `<rect x="20" y="96" width="84" height="28" rx="14" fill="${INK}"/>` +
  write(62, 115, 13, '去看活动', 'fill="#fff" text-anchor="middle"')

/**
 * A tile 110 wide, which is why both texts are centred on 55. The drawings passed in are centred
 * on (55, 116) with a radius of 38, so they begin at 78, below the note.
 */
const cell = (from: string, to: string, title: string, note: string, drawing: string) =>
  ground(110, 184, from, to) + drawing + write(55, 32, 16, title, middle) + write(55, 51, 11, note, quietMiddle)

const crown =
  '<g transform="translate(55 116)"><circle r="38" fill="#fff" opacity=".5"/><path d="M-24 18-28-12-13-1 0-20 13-1 28-12 24 18Z" fill="#ffc400"/><path d="M-24 24h48" stroke="#e8a800" stroke-width="5" stroke-linecap="round"/></g>'
const coins =
  '<g transform="translate(55 116)"><circle r="38" fill="#fff" opacity=".5"/><g fill="#3f92dd"><circle cx="-12" cy="8" r="17"/><circle cx="14" cy="12" r="12" opacity=".75"/><circle cx="8" cy="-16" r="9" opacity=".55"/></g><circle cx="-17" cy="3" r="4" fill="#fff" opacity=".8"/></g>'
const card = `<g transform="translate(55 116)"><circle r="38" fill="#fff" opacity=".5"/><g transform="rotate(-9)"><rect x="-30" y="-20" width="60" height="40" rx="6" fill="#ff7a45"/><rect x="-30" y="-10" width="60" height="8" fill="#fff" opacity=".55"/><path d="M-22 10h20" stroke="#fff" stroke-width="4" stroke-linecap="round"/></g></g>`

/**
 * Shared layout of the three offers: texts on the left, the car on the right over a pale circle.
 * The size is fixed at 343 by 150, and the table entries have to repeat it.
 */
const gift = (from: string, to: string, title: string, note: string, price: string, shape: Shape, paint: string) =>
  ground(343, 150, from, to, 'x2="1" y2="1"') +
  '<circle cx="276" cy="84" r="62" fill="#fff" opacity=".4"/>' +
  bubbles(8, 343, 150, 0.4) +
  place(204, 56, 1.08, car(shape, paint)) +
  write(20, 50, 21, title) +
  write(20, 73, 13, note, quiet) +
  write(20, 118, 27, price, 'fill="#c8390a" font-weight="700"')

const news =
  ground(343, 150, '#d8eefb', '#f4fbff') +
  '<path d="M0 118H343V150H0Z" fill="#cfe2ee"/>' +
  place(18, 54, 1.32, car(shapes.mpv, '#fff', '#bfe0f3')) +
  place(202, 66, 1.1, car(shapes.sedan, '#ffcb05')) +
  '<path d="M184 20v98M176 20h16" stroke="#7f93a3" stroke-width="5" stroke-linecap="round"/><rect x="152" y="14" width="64" height="26" rx="5" fill="#3f92dd"/>' +
  write(184, 32, 13, '洗车', 'fill="#fff" font-weight="700" text-anchor="middle"')

/**
 * The marks inherit stroke and width from the group and are not filled, so they need to give only
 * their geometry.
 */
const icon = (tint: string, marks: string) =>
  `<rect width="88" height="88" rx="28" fill="${tint}"/><g fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${marks}</g>`

/**
 * The key is the file name without .svg. The tuple is in the order of svg()'s parameters, because
 * the route spreads it into that call.
 */
const drawings: Record<string, [width: number, height: number, drawing: string]> = {
  banner: [375, 214, banner],
  strip: [343, 36, strip],
  weekend: [343, 146, weekend],
  rights: [110, 184, cell('#fff3c2', '#ffe48a', '会员权益', '等级越高越多', crown)],
  bubbles: [110, 184, cell('#e2f3fe', '#b6def7', '泡泡兑换', '洗车就有泡泡', coins)],
  monthly: [110, 184, cell('#ffeadf', '#ffcbb0', '畅洗月卡', '每月多洗几次', card)],
  wax: [343, 150, gift('#fff6d6', '#ffe7a0', '水蜡精洗三次券', '一次买好，慢慢洗', '¥99', shapes.sedan, '#ff7a45')],
  family: [343, 150, gift('#e7f5fe', '#bfe3f8', '全家洗车礼包', '可以转赠给家人', '¥168', shapes.mpv, '#ffcb05')],
  fast: [343, 150, gift('#eaf7ec', '#c2e7cb', '快洗五次券', '赶时间也能洗干净', '¥75', shapes.suv, '#3f92dd')],
  news: [343, 150, news],
  shop: [88, 88, icon('#fff0b8', '<path d="M24 34h40l-4 32H28ZM34 34a10 10 0 0 1 20 0"/>')],
  fuel: [
    88,
    88,
    icon(
      '#d9effc',
      '<path d="M26 66V26a4 4 0 0 1 4-4h18a4 4 0 0 1 4 4v40ZM26 40h26M52 44h6v14a5 5 0 0 0 9 0V36l-8-8"/>',
    ),
  ],
  giftCard: [
    88,
    88,
    icon(
      '#ffe1d4',
      '<path d="M22 40h44v26H22ZM44 40v26M22 40v-8h44v8M44 32c-14-2-14-14-6-12 5 2 6 12 6 12s1-10 6-12c8-2 8 10-6 12"/>',
    ),
  ],
  friends: [
    88,
    88,
    icon(
      '#dff3e3',
      '<circle cx="36" cy="34" r="9"/><path d="M20 64c0-10 7-15 16-15s16 5 16 15M56 27a8 8 0 0 1 0 15M60 50c6 2 9 7 9 14"/>',
    ),
  ],
}

export function addHomePictures(app: Hono) {
  app.get('/home/pictures/:name{\\w+\\.svg}', context => {
    // Cuts off ".svg", which the route's pattern guarantees: "banner.svg" becomes "banner".
    const drawing = drawings[context.req.param('name').slice(0, -4)]
    // Has to come before the spread below, which would throw on undefined.
    if (!drawing) return context.notFound()
    // Browsers may keep a picture for 86400 seconds, one day, so a changed drawing can take that
    // long to show.
    return context.body(svg(...drawing), 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
  })
}
