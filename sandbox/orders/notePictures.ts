/*
 * Serves the pictures for wash notes and wash features as SVG drawings. The parts are plain
 * strings of SVG markup, put together once when the module loads, and the two routes look a
 * drawing up by the requested file name. SVG paints in the order of the markup, so the order in
 * which parts are joined decides what covers what.
 */
import type { Hono } from 'hono'
import { car, shapes, svg } from './washPictures'

const INK = '#2b3440'
/**
 * The drawing is scaled about its own origin first and then moved, so `x` and `y` are in the units
 * of the surrounding picture, whatever the scale.
 */
const place = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`

/**
 * Sits in the top right corner of the 120 by 120 picture. It has to be joined last, or the gate
 * would be painted over it.
 */
const no =
  '<circle cx="93" cy="27" r="17" fill="#fff" stroke="#d3261b" stroke-width="5"/><path d="m81 15 24 24" stroke="#d3261b" stroke-width="5"/>'
const mind =
  '<path d="M93 8 112 42H74Z" fill="#fce032" stroke="#2b3440" stroke-width="3" stroke-linejoin="round"/><path d="M93 20v10M93 35v1" stroke="#2b3440" stroke-width="4" stroke-linecap="round"/>'
/**
 * The origin is the centre of the head and the body ends 28 below it, so a `y` of 66 puts the
 * lower edge at 94, just above the floor at 96.
 */
const person = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><circle r="7" fill="#f0b58c"/><path d="M-9 28v-9a9 9 0 0 1 18 0v9Z" fill="#3f78b5"/></g>`
const gate = '<path d="M14 96V34a8 8 0 0 1 8-8h76a8 8 0 0 1 8 8v62H94V40H26v56Z" fill="#9cc6e6"/>'
const floor = '<path d="M0 96h120v24H0Z" fill="#d3dde6"/>'
const parked = place(17, 58, 0.72, car(shapes.sedan, '#ffcb05'))

/**
 * The keys are what stands between `wash_attention_` and `.png` in the requested name.
 */
const notes: Record<string, string> = {
  1: gate + floor + parked + person(24, 62) + no,
  2: gate + floor + person(60, 66) + no,
  3: `${floor}<path d="M22 92h76v6H22Z" fill="#fce032"/>${place(17, 56, 0.72, car(shapes.sedan, '#3f92dd'))}<path d="M60 20v22m-8-8 8 8 8-8" fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
  4: `${gate + floor + parked}<circle cx="93" cy="27" r="19" fill="#d3261b"/><text x="93" y="32" font-size="13" font-weight="700" fill="#fff" text-anchor="middle" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">急停</text>`,
  tunnel_1: `${floor}<path d="M6 98h108" stroke="#7f93a3" stroke-width="6" stroke-dasharray="10 6"/>${parked}<circle cx="93" cy="27" r="17" fill="#3f92dd"/><text x="93" y="34" font-size="20" font-weight="700" fill="#fff" text-anchor="middle">P</text>`,
  tunnel_2: gate + floor + parked + person(62, 52) + no,
  tunnel_3: `${gate + floor + parked}<rect x="82" y="6" width="24" height="42" rx="8" fill="${INK}"/><circle cx="94" cy="18" r="7" fill="#59636e"/><circle cx="94" cy="36" r="7" fill="#39c26d"/>`,
  tunnel_4: gate + floor + parked + mind,
}

/**
 * The remainder staggers the drops in three rows: they start at 24, 32, 40 and then 24 again.
 */
const drops = (color: string) =>
  [60, 100, 140, 180, 220, 260]
    .map((x, index) => `<path d="M${x} ${24 + (index % 3) * 8}q9 13 0 19-9-6 0-19Z" fill="${color}"/>`)
    .join('')
/**
 * The floor repeats the radius of 14 in its lower corners, so that it doesn't stick out of the
 * rounded card.
 */
const wide = (ground: string, drawing: string) =>
  svg(
    335,
    170,
    `<rect width="335" height="170" rx="14" fill="${ground}"/><path d="M0 136h335v20a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14Z" fill="#d3dde6"/>${drawing}`,
  )
const wheel =
  '<g transform="translate(168 96)"><circle r="52" fill="#2f333a"/><circle r="32" fill="#cfd5dc"/><path d="M0-30V30M-30 0H30M-21-21 21 21M21-21-21 21" stroke="#8b97a3" stroke-width="5"/></g>'
/**
 * Height and size change together: the bubbles sit at 66, 54 and 42 with radii of 15, 19 and 23,
 * so the higher ones are larger.
 */
const foam = [70, 100, 128, 160, 190, 222, 250]
  .map(
    (x, index) =>
      `<circle cx="${x}" cy="${66 - (index % 3) * 12}" r="${15 + (index % 3) * 4}" fill="#fff" opacity=".9"/>`,
  )
  .join('')
const brush =
  '<g transform="translate(252 34)"><rect width="40" height="102" rx="18" fill="#3f92dd"/><path d="M0 20 40 4M0 44 40 28M0 68 40 52M0 92 40 76" stroke="#a6d3f6" stroke-width="6"/></g>'
const wind =
  '<path d="M36 44h92a14 14 0 1 0-14-14M36 66h150M36 88h66a14 14 0 1 1-14 14" fill="none" stroke="#7fb9e0" stroke-width="7" stroke-linecap="round"/>'
const driver = (paint: string) => place(76, 58, 1.5, car(shapes.sedan, paint))

/**
 * The keys are whole file names, extension included, because the route looks them up unchanged.
 */
const features: Record<string, string> = {
  'brush_car.png': wide('#e3f3fe', driver('#ffcb05') + foam),
  'car_brush.jpeg': wide('#eef3f7', place(46, 58, 1.5, car(shapes.sedan, '#ff7a45')) + brush),
  'car_tyre.png': wide('#fff6d6', wheel + drops('#49a9ee')),
  'car_glass.png': wide('#e7f7ec', drops('#5cc08a') + driver('#3f92dd')),
  'car_tyres.png': wide('#f1f5fa', wind + place(136, 58, 1.5, car(shapes.suv, '#ffcb05'))),
}

export function addNotePictures(app: Hono) {
  const images = '/static-web-new/wechat/images'
  // The paths end in .png or .jpeg, so the content type has to tell the client that the body is
  // SVG.
  const draw = (drawing: string) => new Response(drawing, { headers: { 'content-type': 'image/svg+xml' } })
  app.get(`${images}/autowash/:name{wash_attention_.+}`, context => {
    // `wash_attention_tunnel_1.png` gives `tunnel_1`. Without a match the name is undefined, which
    // finds no note and ends in a 404.
    const [, name] = context.req.param('name').match(/^wash_attention_(\w+)\.png$/) ?? []
    return notes[name]
      ? draw(svg(120, 120, `<rect width="120" height="120" rx="14" fill="#eef4f9"/>${notes[name]}`))
      : context.notFound()
  })
  app.get(`${images}/benefits/:name`, context => {
    const feature = features[context.req.param('name')]
    return feature ? draw(feature) : context.notFound()
  })
}
