/*
 * Draws the product pictures as SVG text and serves them by scene name. A scene is a ground colour
 * and a drawing, put together from shared pieces such as the car, the drops and the stars. The
 * pieces are built once at load, while the whole picture is assembled at each request.
 */
import type { Hono } from 'hono'
import { car, shapes, svg } from '../orders/washPictures'

/**
 * The car is enlarged 1.58 times, and its own origin lands at 93, 108 on the field. Several scenes
 * reuse it, so a change here moves them all.
 */
const parked = `<g transform="translate(93 108) scale(1.580)">${car(shapes.sedan, '#ffc400', '#fff8dc')}</g>`
const drops =
  '<path d="M110 40v34M150 28v40M188 22v40M226 28v40M264 40v34" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-dasharray="10 13"/>'
/**
 * The four-pointed star is centred on x and y and measures 18 across at size 1, so size 2.6 gives
 * about 47.
 */
const star = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-9 2-2 9 0 2 2 0 9-2 2-9 0-2-2Z" fill="#fff"/>`

/** Drawn on a field of 375 by 250. */
const scenes: Record<string, [ground: string, drawing: string]> = {
  selfWash: ['#a9d8f3', drops + parked],
  robot: [
    '#b7dfd4',
    `<path d="M74 204V82a30 30 0 0 1 30-30h167a30 30 0 0 1 30 30v122" fill="none" stroke="#2b3440" stroke-width="13"/><g fill="#6fb7e6" stroke="#fff" stroke-width="3"><rect x="60" y="96" width="27" height="92" rx="13"/><rect x="288" y="96" width="27" height="92" rx="13"/></g>${parked}`,
  ],
  wax: ['#ffd98a', parked + star(122, 74, 2.6) + star(258, 62, 3.2) + star(196, 44, 1.8)],
  dry: [
    '#c9e5df',
    `${parked}<path d="M70 64h92q20 0 20-16t-16-16M92 88h166q20 0 20-16t-16-16" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`,
  ],
  interior: [
    '#d3cdf0',
    '<path d="M128 196v-58a20 20 0 0 1 20-20h30V76a22 22 0 0 1 44 0v120Z" fill="#fff"/><path d="M178 118h44v78h-44Z" fill="#f0edfb"/><path d="M128 160h94" stroke="#d3cdf0" stroke-width="6"/><path d="M110 196h136" stroke="#2b3440" stroke-width="12" stroke-linecap="round"/>' +
      star(268, 78, 2.4) +
      star(106, 96, 1.8),
  ],
  vacuum: [
    '#bfe3f7',
    `<path d="M82 190v-72a30 30 0 0 1 60 0v24q0 22 22 22h30" fill="none" stroke="#374151" stroke-width="13" stroke-linecap="round"/><rect x="52" y="142" width="62" height="58" rx="12" fill="#ffc400"/><path d="M194 144h56l40 56h-96Z" fill="#374151"/><g fill="#fff"><circle cx="308" cy="196" r="6"/><circle cx="324" cy="184" r="4"/><circle cx="318" cy="170" r="3"/></g>`,
  ],
  scent: [
    '#f6cdbb',
    '<rect x="166" y="52" width="44" height="30" rx="6" fill="#2b3440"/><path d="M172 82h32v14h-32Z" fill="#fff"/><rect x="136" y="96" width="104" height="108" rx="18" fill="#fff"/><path d="M136 140h104v46a18 18 0 0 1-18 18h-68a18 18 0 0 1-18-18Z" fill="#ffc400"/><path d="M254 66q14 10 0 22t0 24M274 58q14 10 0 22t0 24" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>',
  ],
  towel: [
    '#c3e6c9',
    '<rect x="104" y="150" width="168" height="46" rx="16" fill="#fff"/><rect x="104" y="108" width="168" height="46" rx="16" fill="#ffc400"/><rect x="104" y="66" width="168" height="46" rx="16" fill="#fff"/><path d="M248 66v46M248 108v46M248 150v46" stroke="#2b3440" stroke-width="4" opacity=".25"/>',
  ],
  wiper: [
    '#cbd5df',
    `<path d="M84 188q104-116 208 0Z" fill="#fff" opacity=".6"/><path d="M188 196 118 92M132 112l120-34" stroke="#2b3440" stroke-width="11" stroke-linecap="round"/>${drops}`,
  ],
}

/**
 * Each entry is x, y and radius. The bubbles keep to the sides, with x up to 62 or from 322, and
 * leave the middle to the drawing.
 */
const foam = [
  [30, 36, 12],
  [62, 20, 6],
  [344, 40, 15],
  [322, 72, 7],
  [28, 96, 7],
  [350, 118, 6],
]
  .map(([x, y, radius]) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`)
  .join('')

/**
 * SVG paints in the order of the text, so the drawing comes last; placed earlier, it would be
 * covered by the ground, foam or shadow.
 */
const draw = ([ground, drawing]: [string, string]) =>
  svg(
    375,
    250,
    `<rect width="375" height="250" fill="${ground}"/><g fill="#fff" opacity=".55">${foam}</g><ellipse cx="188" cy="204" rx="150" ry="12" fill="#2b3440" opacity=".12"/>${drawing}`,
  )

/**
 * This path must keep matching the route below, whose pattern allows only word characters in the
 * name: 'wax' gives /mall/products/wax.svg, but a name with a dash would not match.
 */
export const productPicture = (scene: string) => `/mall/products/${scene}.svg`

export const addProductPictures = (app: Hono) =>
  app.get('/mall/products/:name{\\w+\\.svg}', (context, next) => {
    // The pattern guarantees the ending '.svg', so cutting four characters turns 'wax.svg' into
    // 'wax'.
    const scene = scenes[context.req.param('name').slice(0, -4)]
    // A name without a scene is passed on to the next handler.
    if (!scene) return next()
    return Promise.resolve(
      context.body(draw(scene), 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' }),
    )
  })
