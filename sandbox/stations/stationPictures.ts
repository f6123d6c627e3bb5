/*
 * Draws the pictures for stations as SVG text and serves them. Fixed pictures are put together
 * once at loading and found by file name, while the guide pictures are drawn per request from a
 * scene number and the time of day. The washing modes share one frame and the car from
 * washPictures. All replies use the same header, which allows caching for a day.
 */
import type { Hono } from 'hono'
import { car, modeMarks, shapes, svg } from '../orders/washPictures'

/**
 * The marks go between background and car, so the car covers whatever reaches into its place.
 */
const square = (marks: string) =>
  svg(
    120,
    120,
    `<rect width="120" height="120" fill="#9fd3f2"/>${marks}<g transform="translate(9 48) scale(.850)">${car(shapes.sedan, '#ffc400', '#fff8dc')}</g>`,
  )

/**
 * A ready attribute for insertion into a tag; its inner double quotes are why the surrounding
 * strings use backticks.
 */
const font = 'font-family="PingFang SC, Noto Sans CJK SC, sans-serif"'

/**
 * Keys are the step numbers in the guide's addresses. The scenes are drawn for a canvas of 343 by
 * 255 with the ground starting at 188, so a new one has to fit that, and the route's pattern has
 * to allow its number.
 */
const scenes: Record<string, string> = {
  1: '<path d="M40 70H70V190H40ZM273 70H303V190H273Z" fill="#8fa3b5"/><path d="M55 104H290" stroke="#e2574c" stroke-width="10" stroke-dasharray="26 18"/><rect x="120" y="46" width="104" height="34" rx="6" fill="#2f6fb5"/><text x="172" y="69" font-size="18" fill="#fff" text-anchor="middle">东门入口</text>',
  2: '<path d="M214 70V196" stroke="#6b7280" stroke-width="8"/><rect x="150" y="54" width="128" height="52" rx="8" fill="#ffd500"/><text x="200" y="87" font-size="20" font-weight="700" fill="#333" text-anchor="middle">洗车</text><path d="M232 80h24m-9-9 9 9-9 9" fill="none" stroke="#333" stroke-width="5"/>',
  3: '<path d="M70 56H273V196H70Z" fill="#3f6f9c"/><path d="M60 44H283V62H60Z" fill="#ffd500"/><path d="M92 80H251V196H92Z" fill="#dfeefa"/><path d="M104 196V92H239V196" fill="none" stroke="#26405c" stroke-width="10"/><circle cx="171" cy="76" r="7" fill="#39c26d"/>',
}

/**
 * Layers go from back to front: sky, hills, ground, scene, light, arrow. At night the light also
 * holds a beam on the road, which therefore has to come after the ground.
 */
function guidePicture(number: string, night: boolean) {
  const [sky, ground] = night ? ['#26324a', '#3a4250'] : ['#d4e9f7', '#a9b2bc']
  const light = night
    ? '<circle cx="308" cy="34" r="14" fill="#f6e7a8"/><path d="M120 255 150 196H196L226 255Z" fill="#ffe9a8" opacity=".35"/>'
    : '<circle cx="308" cy="34" r="16" fill="#ffd95e"/>'
  return svg(
    343,
    255,
    `<g ${font}><rect width="343" height="255" fill="${sky}"/><path d="M0 120 40 96H100L130 118H220L250 90H310L343 112V200H0Z" fill="#7fae8a" opacity=".6"/><rect y="188" width="343" height="67" fill="${ground}"/>${scenes[number]}${light}<path d="M171 250V206m-14 14 14-14 14 14" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/></g>`,
  )
}

const route = svg(
  343,
  225,
  `<g ${font} font-size="13"><rect width="343" height="225" fill="#eef1ec"/><path d="M0 58H343M92 0V225M246 0V225M0 172H343" stroke="#fff" stroke-width="16"/><path d="M118 82H220V150H118Z" fill="#d7e6cf"/><path d="M10 58H92V172H246V116H292" fill="none" stroke="#2fa34f" stroke-width="6" stroke-linejoin="round"/><rect x="270" y="82" width="60" height="54" rx="6" fill="#ffd500"/><text x="300" y="114" text-anchor="middle" font-weight="700" fill="#333">洗车房</text><text x="169" y="120" text-anchor="middle" fill="#5b7a52">停车区</text><circle cx="12" cy="58" r="8" fill="#2f6fe0"/><text x="26" y="46" fill="#444">主路入口</text></g>`,
)

const addressGround = svg(
  68,
  68,
  '<path d="M4 46 24 34 46 44 64 32V62H4Z" fill="#fff0b8"/><path d="M4 46 24 34V58L4 66ZM46 44 64 32V56L46 64Z" fill="#ffe789"/><path d="M34 8a13 13 0 0 1 13 13c0 9-13 22-13 22S21 30 21 21A13 13 0 0 1 34 8Z" fill="#ffd24a"/><circle cx="34" cy="21" r="5" fill="#fff"/>',
)

/**
 * Only the right corners are round; the left edge is straight.
 */
const inUse = svg(
  72,
  26,
  `<path d="M0 0H60Q72 0 72 12V14Q72 26 60 26H0Z" fill="#ffd500"/><text ${font} x="34" y="18" font-size="13" font-weight="700" fill="#333" text-anchor="middle">常去站点</text>`,
)

const example = svg(
  375,
  216,
  `<rect width="375" height="216" fill="#6f7f8f"/><path d="M0 110H375V216H0Z" fill="#5a6673"/><path d="M120 50H255V150H120Z" fill="#4a6784"/><path d="M110 40H265V54H110Z" fill="#b7a132"/><path d="M140 70H235V150H140Z" fill="#8ea5b8"/><g opacity=".6" transform="translate(126 120)">${car(shapes.sedan, '#9aa7b4')}</g>`,
)

/**
 * The names end in .png because that is what gets requested, but the values are SVG.
 */
const pictures: Record<string, string> = {
  'fast_wash.png': square(modeMarks.fast),
  'wax_wash.png': square(modeMarks.wax),
  'standard_wash.png': square(modeMarks.standard),
  'default_wash.png': square(modeMarks.default),
  'address_bg.png': addressGround,
  'factory_frequent.png': inUse,
  'factory_camera_demo.png': example,
}

/**
 * The content type makes the SVG display under .png names too. 86400 seconds are one day, so a
 * changed drawing may show late in a client that has cached the old one.
 */
const header = { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }

export function addStationPictures(app: Hono) {
  app.get('/carwash/v4/factory/:name', (context, next) => {
    const picture = pictures[context.req.param('name')]
    // An unknown name goes on to the next handler, so other routes can still answer under this
    // path.
    return picture ? Promise.resolve(context.body(picture, 200, header)) : next()
  })
  app.get('/stations/guide/route.svg', context => context.body(route, 200, header))
  // The pattern lets through only 1 to 3 with day or night, so `scenes[number]` has an entry.
  app.get('/stations/guide/:name{[1-3]-(?:day|night)\\.svg}', context => {
    // Cuts off `.svg` and splits the rest: `2-night.svg` becomes 2 and night. The station id after
    // the question mark isn't part of the name and doesn't change the drawing.
    const [number, time] = context.req.param('name').slice(0, -4).split('-')
    return context.body(guidePicture(number, time === 'night'), 200, header)
  })
}
