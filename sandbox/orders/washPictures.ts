/*
 * Draws the app's wash pictures as SVG text and serves them over HTTP. Small helpers for cars,
 * wheels, animations and repeated shapes are combined into scenes, most of which are built once
 * when the module loads and then looked up by name. Mode icons and circles are drawn on request.
 * The scenes share one floor and one parked car with fixed coordinates, so moving either means
 * adjusting what is placed on top. Each route takes a key from the file name and leaves the
 * answer, or a 404 for a missing drawing, to a common sender.
 */
import type { Context, Hono } from 'hono'
import { armIcon } from '../machines/armIcons'

/**
 * Both strings are SVG path data in the same coordinates, so the glass lands on the body without a
 * transform of its own.
 */
export interface Shape {
  body: string
  glass: string
}

/** Seen from the side, on a field of 120 by 60. The wheels are at 30 and 92. */
export const shapes: Record<string, Shape> = {
  sedan: {
    body: 'M6 42V33Q7 28 16 27L30 25 43 14Q46 12 51 12H74Q79 12 83 15L95 25 110 28Q115 30 115 36V42Z',
    glass: 'M36 25 46 16Q47 15 50 15H59V25ZM63 15H74Q77 15 80 17L89 25H63Z',
  },
  suv: {
    body: 'M6 42V30Q7 25 15 24L30 22 41 9Q43 7 48 7H90Q95 7 97 11L103 22 111 25Q115 27 115 32V42Z',
    glass: 'M35 22 43 12Q44 11 47 11H60V22ZM64 11H88Q91 11 92 13L96 22H64Z',
  },
  mpv: {
    body: 'M6 42V32Q6 27 12 25L22 22 36 8Q39 5 45 5H104Q110 5 111 11L115 30V42Z',
    glass: 'M28 21 39 10Q41 9 44 9H55V21ZM59 9H80V21H59ZM84 9H102Q105 9 106 12L108 21H84Z',
  },
}

const wheel = (x: number) =>
  `<circle cx="${x}" cy="42" r="9" fill="#2f333a"/><circle cx="${x}" cy="42" r="4" fill="#cfd5dc"/>`

/**
 * Later parts cover earlier ones: the glass lies on the body, and the wheels hide its lower edge.
 * The wheel positions are fixed, so every shape has to fit them.
 */
export const car = ({ body, glass }: Shape, paint: string, pane = '#e9f4fb') =>
  `<path d="${body}" fill="${paint}"/><path d="${glass}" fill="${pane}"/>${wheel(30)}${wheel(92)}`

export const svg = (width: number, height: number, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}</svg>`

/**
 * A negative `begin` starts the animation partway through its cycle, which staggers copies without
 * a pause at the start.
 */
const repeat = (attribute: string, values: string, seconds: number, begin = 0) =>
  `<animate attributeName="${attribute}" values="${values}" dur="${seconds}s" begin="${begin}s" repeatCount="indefinite"/>`

const slide = (values: string, seconds: number) =>
  `<animateTransform attributeName="transform" type="translate" values="${values}" dur="${seconds}s" repeatCount="indefinite"/>`

export const each = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('')

/**
 * Each jet is drawn around x = 0, so that the arm can carry it along. The rinse lines fan out from
 * -27 to 27, and their dash offset runs over 13, exactly one dash of 7 plus a gap of 6, so the
 * loop has no visible jump. Foam and dry shift each element's start by its index to keep them out
 * of step.
 */
const jets = {
  rinse: each(
    7,
    index =>
      `<path d="M0 0 ${(index - 3) * 9} 46" stroke="#49a9ee" stroke-width="2.500" stroke-linecap="round" stroke-dasharray="7 6">${repeat('stroke-dashoffset', '13;0', 0.35)}</path>`,
  ),
  foam: each(
    9,
    index =>
      `<circle cx="${(index - 4) * 7}" cy="0" r="${4 + (index % 3) * 1.5}" fill="#fff" stroke="#cfe3f3">${repeat('cy', '2;46', 1.1, -index * 0.23)}${repeat('opacity', '1;1;0', 1.1, -index * 0.23)}</circle>`,
  ),
  dry: each(
    5,
    index =>
      `<path d="M${(index - 2) * 11} 4q6 9 0 18t0 18" fill="none" stroke="#8fd0c4" stroke-width="2.500" stroke-linecap="round">${repeat('opacity', '0;1;0', 0.9, -index * 0.17)}</path>`,
  ),
}

const floor =
  '<rect width="330" height="150" rx="8" fill="#eef4f9"/><path d="M0 128H330V142Q330 150 322 150H8Q0 150 0 142Z" fill="#d7e0e9"/>'
const rail = '<rect x="24" y="14" width="282" height="7" rx="3.500" fill="#aab6c3"/>'
/**
 * The scale and offset set the wheels on the floor: their lowest point, 51, becomes 42 + 51 * 1.68
 * = 127.68, just above the floor's edge at 128.
 */
const parked = `<g transform="translate(81 42) scale(1.680)">${car(shapes.sedan, '#ffcf33')}</g>`
/**
 * The arm travels from x = 86 to 244 and back in 6 seconds. The jet starts at y = 47, right under
 * the nozzle that ends at 45.
 */
const arm = (jet: string) =>
  `<g>${slide('86 0;244 0;86 0', 6)}<rect x="-13" y="10" width="26" height="16" rx="4" fill="#4b5563"/><rect x="-3" y="24" width="6" height="14" fill="#6b7280"/><path d="M-9 38H9L6 45H-6Z" fill="#374151"/><g transform="translate(0 47)">${jet}</g></g>`

const shine = ['110 62', '232 74', '176 50']
  .map(at => `<path transform="translate(${at})" d="M0-9 2-2 9 0 2 2 0 9-2 2-9 0-2-2Z" fill="#fff"/>`)
  .join('')

/**
 * The floor isn't part of these drawings; the route adds it. The arm comes after the car and the
 * rail, so its jet is painted over them.
 */
const stages: Record<string, string> = {
  rinse: parked + rail + arm(jets.rinse),
  foam: parked + rail + arm(jets.foam),
  dry: parked + rail + arm(jets.dry),
  done: rail + parked + shine,
}

/**
 * Repeats the transform of `parked`, so that the dirt is clipped to the car's outline. The two
 * must change together.
 */
const bodyOnly = `<clipPath id="body"><path transform="translate(81 42) scale(1.680)" d="${shapes.sedan.body}"/></clipPath>`
/**
 * Multiplying and taking the remainder scatters the spots while giving the same picture each time.
 * Index 4 lands at x = 90 + 188 % 170 = 108 and y = 78 + 116 % 36 = 86.
 */
const dirt = each(26, index => {
  const [x, y] = [90 + ((index * 47) % 170), 78 + ((index * 29) % 36)]
  return `<ellipse cx="${x}" cy="${y}" rx="${3 + (index % 4) * 2}" ry="${2 + (index % 3)}" fill="#8a6f4d" opacity=".55"/>`
})

const photo = (marks: string) => svg(330, 150, `${floor}${parked}${marks}`)
const photos: Record<string, string> = {
  before: photo(`${bodyOnly}<g clip-path="url(#body)">${dirt}</g>`),
  after: photo(shine),
}

/**
 * The same scattering as for the dirt, over the banner: index 6 gives x = 16 + 366 % 318 = 64 and
 * y = 14 + 222 % 80 = 76.
 */
const bubbles = each(12, index => {
  const [x, y] = [16 + ((index * 61) % 318), 14 + ((index * 37) % 80)]
  return `<circle cx="${x}" cy="${y}" r="${4 + (index % 4) * 3}" fill="#fff" opacity=".55"/>`
})
/** The app cuts these pictures to strips of different heights, so the text is in the middle. */
const banner = (ground: string, [title, text]: [string, string], drawing: string) =>
  svg(
    345,
    90,
    `<rect width="345" height="90" fill="${ground}"/>${bubbles}${drawing}<g font-family="PingFang SC, Noto Sans CJK SC, sans-serif" fill="#2b2b33"><text x="20" y="43" font-size="20" font-weight="700">${title}</text><text x="20" y="65" font-size="13">${text}</text></g>`,
  )
const banners: Record<string, string> = {
  member: banner(
    '#ffe27a',
    ['会员洗车更划算', '升级享专属优惠'],
    `<g transform="translate(196 22) scale(1.100)">${car(shapes.suv, '#fff')}</g><g transform="translate(286 20) rotate(8)"><rect width="44" height="30" rx="5" fill="#3b3b43"/><path d="M14 22 11 10 18 15 22 8 26 15 33 10 30 22Z" fill="#ffd95e"/></g>`,
  ),
  vacuum: banner(
    '#bfe3f7',
    ['洗完再吸尘', '车内也干干净净'],
    `<g transform="translate(216 22) scale(1.100)">${car(shapes.sedan, '#fff')}</g><path d="M176 68V36a13 13 0 0 1 26 0v12q0 10 10 10h14" fill="none" stroke="#374151" stroke-width="6" stroke-linecap="round"/><rect x="163" y="46" width="27" height="27" rx="6" fill="#ffc400"/>`,
  ),
}

/**
 * The shift by 4 centres the car a little better and still fits: the wheels then end at 55 of 60.
 */
const modeIcon = (shape: Shape, active: boolean) =>
  svg(
    120,
    60,
    `<g transform="translate(0 4)">${car(shape, active ? '#ffc400' : '#b9c1cb', active ? '#fff8dc' : '#f3f5f7')}</g>`,
  )

export const modeMarks: Record<string, string> = {
  fast: '<path d="M10 40h14M6 52h16M12 64h10" stroke="#fff" stroke-width="4" stroke-linecap="round"/>',
  wax: '<path d="M60 14l4 10 10 4-10 4-4 10-4-10-10-4 10-4ZM90 26l2 6 6 2-6 2-2 6-2-6-6-2 6-2Z" fill="#fff"/>',
  standard:
    '<path d="M40 16v12M60 12v16M80 16v12" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-dasharray="4 6"/>',
  default:
    '<g fill="#fff"><circle cx="42" cy="26" r="6"/><circle cx="62" cy="18" r="9"/><circle cx="82" cy="28" r="5"/></g>',
}
/**
 * The marks come before the car, so it covers them where they overlap.
 */
const modeCircle = (marks: string) =>
  svg(
    120,
    120,
    `<circle cx="60" cy="60" r="60" fill="#9fd3f2"/>${marks}<g transform="translate(9 42) scale(.850)">${car(shapes.sedan, '#ffc400', '#fff8dc')}</g>`,
  )

/**
 * An undefined or empty drawing becomes a 404. Others may be cached for 86400 seconds, one day, so
 * a changed picture can take that long to appear.
 */
export const send = (context: Context, drawing?: string) =>
  drawing
    ? context.body(drawing, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
    : context.notFound()

export function addWashPictures(app: Hono) {
  // The parameter includes the extension, and cutting four characters turns 'rinse.svg' into
  // 'rinse'.
  app.get('/wash/stages/:name{\\w+\\.svg}', context => {
    const stage = stages[context.req.param('name').slice(0, -4)]
    // The check of `stage` keeps an unknown name from being answered with a bare floor.
    return send(context, stage && svg(330, 150, floor + stage))
  })
  app.get('/wash/photos/:name{\\w+\\.svg}', context => send(context, photos[context.req.param('name').slice(0, -4)]))
  app.get('/wash/banners/:name{\\w+\\.svg}', context => send(context, banners[context.req.param('name').slice(0, -4)]))
  app.get('/carwash/v4/factory/:name', context => {
    // 'fast_wash_circle.png' gives 'fast'. Without a match the fallback to an empty array leaves
    // `name` undefined, which ends in a 404. The path says png, but the content sent is SVG.
    const [, name] = context.req.param('name').match(/^(\w+)_wash_circle\.png$/) ?? []
    return send(context, modeMarks[name] && modeCircle(modeMarks[name]))
  })
  app.get('/operate-kestro/carWashMode/:name', context => {
    // 'suv-active.png' gives the name 'suv' and a set `active`; 'suv.png' leaves `active`
    // undefined, which draws the grey icon.
    const [, name, active] = context.req.param('name').match(/^(\w+?)(-active)?\.png$/) ?? []
    const shape = shapes[name]
    // Names that aren't car shapes are passed on to the arm icons.
    return send(context, shape ? modeIcon(shape, !!active) : armIcon(name, !!active))
  })
}
