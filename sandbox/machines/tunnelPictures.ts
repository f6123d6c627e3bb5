/*
 * Draws the tunnel wash's pictures as SVG text and serves them under the image paths that the
 * pages ask for. Small helpers return fragments, and the svg function wraps these in a picture of
 * a given size. The table of pictures is built once when the module loads, and addTunnelPictures
 * registers a route for each entry. Within a picture, later fragments lie on top of earlier ones,
 * so the order in which strings are joined matters.
 */
import type { Hono } from 'hono'
import { car, shapes, svg } from '../orders/washPictures'

/**
 * Gradients that carFromAbove refers to by the ids "body" and "glass". They must be in the same
 * SVG as the car, or its body and windows lose their fill.
 */
const paints = `<defs><linearGradient id="body"><stop stop-color="#e9eef2"/><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="#dde4ea"/></linearGradient><linearGradient id="glass" x2="0" y2="1"><stop stop-color="#5f7d92"/><stop offset="1" stop-color="#9bbacd"/></linearGradient></defs>`

/**
 * Drawn around its own centre, so x and y say where the middle of the car goes, with the front
 * upwards. The body reaches 116 units up and down: at y 136 it covers 20 to 252, which fits the
 * picture 265 high.
 */
const carFromAbove = (x: number, y: number) => `<g transform="translate(${x} ${y})">
  <rect x="-56" y="-108" width="112" height="228" rx="36" fill="#22303a" opacity=".16"/>
  <path d="M-52-74C-52-104-40-116 0-116s52 12 52 42V82c0 24-12 34-52 34s-52-10-52-34Z" fill="url(#body)" stroke="#9fb0bd" stroke-width="2"/>
  <path d="M-60-42c-1-5 2-8 8-8v12Zm120 0c1-5-2-8-8-8v12Z" fill="#c3ced7"/>
  <path d="M-40-36C-28-48 28-48 40-36L34-8C20-14-20-14-34-8Z" fill="url(#glass)"/>
  <path d="M-34 66C-20 60 20 60 34 66L38 84C20 92-20 92-38 84Z" fill="url(#glass)"/>
  <path d="M-44-28-38 0v54l-5 22Zm88 0L38 0v54l5 22Z" fill="#7d9aad"/>
  <rect x="-34" y="-4" width="68" height="66" rx="10" fill="#fff" opacity=".6"/>
  <path d="M-44-94c6-8 14-10 20-11-3 9-10 14-20 17Zm88 0c-6-8-14-10-20-11 3 9 10 14 20 17Z" fill="#ffe98a" stroke="#d3b84a"/>
  <path d="M-46 98c6 5 14 8 20 9-2-7-9-13-19-15Zm92 0c-6 5-14 8-20 9 2-7 9-13 19-15Z" fill="#e0563f"/>
</g>`

/** Has no arrows, because it is used for both directions. */
const ground = `<rect width="327" height="324" rx="14" fill="#dfe6eb"/>
  <path d="M20 0h24v324H20Zm263 0h24v324h-24Z" fill="#c2ced7"/><path d="M26 12h12v30H26Zm0 60h12v30H26Zm0 60h12v30H26Zm0 60h12v30H26Zm0 60h12v30H26Zm263-240h12v30h-12Zm0 60h12v30h-12Zm0 60h12v30h-12Zm0 60h12v30h-12Zm0 60h12v30h-12Z" fill="#ffd500"/>
  <rect x="98" width="131" height="324" fill="#66747f"/><path d="${Array.from({ length: 16 }, (_, row) => `M98 ${row * 21 + 6}h131`).join('')}" stroke="#7c8a95" stroke-width="3"/>`

/**
 * Its centre at 163.5 is half of 327, the width of the ground, so it belongs on a picture of that
 * size.
 */
const tick = `<circle cx="163.500" cy="262" r="26" fill="#0b8043" stroke="#fff" stroke-width="4"/><path d="m151 262 9 9 17-18" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * y is the baseline of the letters, not their top. The words go into the markup unescaped, so they
 * must not hold characters such as < or &. With the anchor "start", x is the left edge instead of
 * the middle.
 */
const text = (x: number, y: number, words: string, size = 15, fill = '#33404a', anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="${anchor}" font-family="PingFang SC,Noto Sans CJK SC,Noto Sans SC,sans-serif">${words}</text>`

/**
 * The shift is applied outside the scale, so x and y are in the units of the surrounding picture
 * and don't grow with the drawing.
 */
const place = (x: number, y: number, drawing: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`

/**
 * The path is drawn in the circle's own 34 by 34 units and as an outline without a fill.
 */
const icon = (path: string) =>
  svg(
    34,
    34,
    `<circle cx="17" cy="17" r="17" fill="#fff3b0"/><path d="${path}" fill="none" stroke="#8a5a00" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

/**
 * Three corners are round and the lower left one is square. The width is fixed, so it suits two
 * characters: at 11.5 each they take about 23 of the 40 units.
 */
const badge = (words: string, fill: string) =>
  svg(
    40,
    18,
    `<path d="M6 0h28a6 6 0 0 1 6 6v6a6 6 0 0 1-6 6H0V6a6 6 0 0 1 6-6Z" fill="${fill}"/>${text(20, 13.5, words, 11.5, '#fff')}`,
  )

/**
 * The tile has room for a single large character. Its colour is passed separately, because both
 * light and dark tiles are used.
 */
const logo = (letter: string, fill: string, ink: string) =>
  svg(40, 40, `<rect width="40" height="40" rx="9" fill="${fill}"/>${text(20, 28, letter, 22, ink)}`)

/**
 * These coordinates belong to the whole picture, not to the car. The car is moved down by 4 with
 * place, while the lights are added outside it, so moving the car means adjusting them too.
 */
const policeLights = '<path d="M51 11h10v6H51Z" fill="#d3261b"/><path d="M61 11h10v6H61Z" fill="#1c64c8"/>'

/**
 * Just a red outline: the arrowheads are part of the path that is passed in.
 */
const measure = (d: string) =>
  `<path d="${d}" fill="none" stroke="#d3261b" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The ground strip begins at y 168, so a vehicle must be placed and scaled to stand on it. The
 * drawing comes last and covers the background.
 */
const oversize = (drawing: string) =>
  svg(
    343,
    210,
    `<rect width="343" height="210" rx="12" fill="#e4edf3"/><path d="M0 168h343v30a12 12 0 0 1-12 12H12a12 12 0 0 1-12-12Z" fill="#c9d4dc"/>${drawing}`,
  )

/**
 * One drawing serves both states, so the two pictures stay alike apart from what isOpen changes:
 * the car moves from 18 to 112, an arrow appears and the arm turns by 78 degrees. The arm turns
 * about (216, 100), the centre of the dark circle. It points left from there, so a positive angle
 * lifts it.
 */
const gate = (isOpen: boolean) =>
  svg(
    259,
    217,
    `<rect width="259" height="217" rx="14" fill="#e9f1f6"/><path d="M0 160h259v43a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14Z" fill="#cfd9e0"/>
  ${place(isOpen ? 112 : 18, 104, car(shapes.sedan, '#fff'), 1.15)}
  <path d="M205 92h22v76h-22Z" fill="#f5b400"/><path d="M205 106h22v10h-22Z" fill="#33404a"/>
  <g transform="rotate(${isOpen ? 78 : 0} 216 100)"><path d="M64 94h154v12H64Z" fill="#fff" stroke="#d3261b" stroke-width="2"/><path d="M78 94h18l-8 12H70Zm38 0h18l-8 12h-18Zm38 0h18l-8 12h-18Z" fill="#d3261b"/></g>
  <circle cx="216" cy="100" r="9" fill="#33404a"/>
  ${isOpen ? '<path d="M34 142h48m-14-12 14 12-14 12" fill="none" stroke="#0b8043" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>' : ''}`,
  )

/**
 * Lays the vehicles out in two columns under a title, each crossed out by a sign in its upper
 * right corner. The height grows with the number of rows.
 */
const unsupported = (title: string, cars: [name: string, drawing: string][]) => {
  const cell = ([name, drawing]: [string, string], index: number) => {
    // Columns are 176 apart and rows 132, filled from left to right. Index 3 gives x 192 and y
    // 198; with a cell width of 167 it ends at 359, which leaves the same margin of 16 as on the
    // left.
    const [x, y] = [16 + (index % 2) * 176, 66 + Math.floor(index / 2) * 132]
    return place(
      x,
      y,
      `<rect width="167" height="122" rx="10" fill="#f3f4f5"/>${place(18, 18, drawing, 1.1)}${text(83.5, 108, name, 14)}<circle cx="147" cy="20" r="11" fill="#fff" stroke="#d3261b" stroke-width="3"/><path d="m140 27 14-14" stroke="#d3261b" stroke-width="3"/>`,
    )
  }
  // Rounded up, so an odd vehicle still gets a row: three or four vehicles make 2 rows and a
  // height of 340.
  const rows = Math.ceil(cars.length / 2)
  return svg(
    375,
    76 + rows * 132,
    `<rect width="375" height="${76 + rows * 132}" fill="#fff"/>${text(187.5, 42, title, 18, '#222')}${cars.map(cell).join('')}`,
  )
}

/**
 * The extra part uses the car's own coordinates and is drawn over it. Negative values reach above
 * the car, as the aerial does, and parts beside the body work as well.
 */
const withRoof = (drawing: string) => car(shapes.suv, '#dfe6ec') + drawing
/**
 * Drawn to about the same size as the van below, with wheels at the same height, so both fit a
 * cell of unsupported at the same scale.
 */
const pickup = `<path d="M6 42V28H60V14Q61 10 66 10H86Q90 10 93 14L103 26 112 28Q115 29 115 33V42Z" fill="#dfe6ec"/><path d="M65 15H85L95 26H65Z" fill="#e9f4fb"/><circle cx="30" cy="42" r="9" fill="#2f333a"/><circle cx="92" cy="42" r="9" fill="#2f333a"/>`
const van = `<path d="M4 42V8Q4 4 9 4H78V42Zm76-30H98L112 28V42H80Z" fill="#dfe6ec"/><path d="M85 16H96L106 28H85Z" fill="#e9f4fb"/><circle cx="28" cy="42" r="9" fill="#2f333a"/><circle cx="94" cy="42" r="9" fill="#2f333a"/>`

/**
 * The two prefixes differ in their folder, images against images-new, so a picture under the wrong
 * one wouldn't be found.
 */
const autowash = '/static-web-new/wechat/images/autowash'
const steps = '/static-web-new/wechat/images-new/autowash'

/**
 * The keys are complete request paths and must match what the pages ask for, letter for letter.
 * They end in .png although the values are SVG text.
 */
const pictures: Record<string, string> = {
  [`${autowash}/landmark_tunnel_20210906.png`]: svg(327, 324, ground),
  [`${autowash}/landmark_warning_20211008.png`]: svg(
    43,
    321,
    '<rect width="43" height="321" rx="8" fill="#d3261b" opacity=".5"><animate attributeName="opacity" values=".65;.2;.65" dur="1.2s" repeatCount="indefinite"/></rect>',
  ),
  [`${autowash}/tunnel_car.png`]: svg(315, 265, paints + carFromAbove(157.5, 136)),
  [`${autowash}/tunnel_car_stop_20211021.png`]: svg(327, 324, paints + ground + carFromAbove(163.5, 150) + tick),
  [`${autowash}/wash-type/police.png`]: svg(
    120,
    62,
    place(0, 4, `${car(shapes.sedan, '#fff')}<path d="M8 32H114V37H7Z" fill="#1c64c8"/>`) + policeLights,
  ),
  [`${autowash}/wash-type/ordinary.png`]: svg(120, 62, place(0, 4, car(shapes.sedan, '#fce032'))),
  [`${autowash}/long_20211012.png`]: oversize(
    `${place(28, 88, car(shapes.mpv, '#fff'), 2.4)}${measure('M36 70H310M46 60 36 70 46 80M300 60 310 70 300 80')}`,
  ),
  [`${autowash}/high_20211012.png`]: oversize(
    `<path d="M30 40h283v12H30Z" fill="#f5b400"/><path d="M60 40h20l-8 12H52Zm60 0h20l-8 12h-20Zm60 0h20l-8 12h-20Zm60 0h20l-8 12h-20Z" fill="#33404a"/>${place(92, 76, car(shapes.suv, '#fff'), 1.9)}<path d="M160 34h90v60h-90Z" fill="#c9a46a"/>${measure('M292 66V162M282 76 292 66 302 76M282 152 292 162 302 152')}`,
  ),
  [`${autowash}/notice/quit-open.png`]: gate(true),
  [`${autowash}/notice/quit-not-open.png`]: gate(false),
  [`${autowash}/notice/quit-tip.png`]: svg(
    299,
    66,
    `<rect width="299" height="66" rx="10" fill="#fff6cc"/>${place(14, 12, car(shapes.sedan, '#fff'), 0.7)}${text(112, 29, '开闸后请缓慢向前驶离', 14, '#33404a', 'start')}${text(112, 49, '请勿在道闸下方停留', 13, '#62676c', 'start')}`,
  ),
  [`${autowash}/notice/not_support_vehicle_20241205.png`]: unsupported('以下车辆不支持清洗', [
    ['皮卡、小货车', pickup],
    ['厢式货车', van],
    [
      '软顶敞篷车',
      place(0, 0, `${car({ ...shapes.sedan, glass: '' }, '#dfe6ec')}<path d="M34 25 48 14H76L92 25Z" fill="#f0c36a"/>`),
    ],
    [
      '车身破损、漆面开裂',
      `${car(shapes.sedan, '#dfe6ec')}<path d="m40 28 6 6-4 4 7 3" fill="none" stroke="#d3261b" stroke-width="2.500"/>`,
    ],
  ]),
  [`${autowash}/notice/not_support_retrofitting_2.png`]: unsupported('以下改装车辆不支持清洗', [
    ['车顶行李架、行李箱', withRoof('<path d="M46 0h46v7H46Z" fill="#c9a46a"/>')],
    ['加装尾翼', `${car(shapes.sedan, '#dfe6ec')}<path d="M2 18h20M8 18v9m8-9v8" stroke="#d3261b" stroke-width="3"/>`],
    ['外挂备胎、踏板', withRoof('<circle cx="4" cy="30" r="9" fill="#2f333a"/>')],
    [
      '加长天线、车顶灯',
      withRoof('<path d="M60 7V-14M78 6h14v-6H78Z" stroke="#d3261b" stroke-width="2.500" fill="#fce032"/>'),
    ],
  ]),
  [`${steps}/wash_iconActive_1.png`]: icon('M9 24 16 17M12 12l3 3M17 9l1 4M22 11l-2 3M25 17l-4 0M24 23l-3-2'),
  [`${steps}/wash_iconActive_2.png`]: icon('M9 13h16v5H9ZM11 18v6m4-6v6m4-6v6m4-6v6M17 13V9'),
  [`${steps}/wash_iconActive_3.png`]: icon('M10 10h14M12 14v3m5-3v3m5-3v3M10 20v3m5-3v4m5-4v3m4-3v4'),
  [`${steps}/wash_iconActive_4.png`]: icon('M17 8c4 5 6 8 6 11a6 6 0 0 1-12 0c0-3 2-6 6-11Zm-2 12a3 3 0 0 0 2 2'),
  [`${steps}/wash_iconActive_5.png`]: icon('M8 14h12a3 3 0 1 0-3-3M8 18h16M8 22h9a2.500 2.500 0 1 1-2.500 2.500'),
  [`${steps}/wash_up_icon.png`]: svg(
    10,
    10,
    '<path d="M5 9V1.500M1.500 5 5 1.500 8.500 5" fill="none" stroke="#c24b00" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  [`${steps}/wash_hotModel.png`]: badge('热门', '#d0370b'),
  '/static-web-new/wechat/images/couponLogo/vdl_coupon_logo.png': logo('V', '#fce032', '#222'),
  '/static-web-new/wechat/images/couponLogo/zhongshihua_coupon_logo.png': logo('油', '#e0533d', '#fff'),
  '/carwash/activity/specialOffer/activeCard.png': badge('特惠', '#c24b00'),
  '/carwash/activity/washSmooth/smoothMark.png': badge('畅洗', '#0b8043'),
}

export function addTunnelPictures(app: Hono) {
  // The content type is what makes a browser draw these as SVG despite their names. They may be
  // cached for 86400 seconds, one day, so a changed drawing can stay hidden until the cached copy
  // expires or is cleared.
  for (const [path, picture] of Object.entries(pictures))
    app.get(path, context =>
      context.body(picture, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }),
    )
}
