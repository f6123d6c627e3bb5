import type { Hono } from 'hono'
import { car, each, send, shapes, svg } from '../orders/washPictures'

interface Ground {
  light: string
  deep: string
}

const grounds: Record<string, Ground> = {
  sun: { light: '#fff0b8', deep: '#ffd24d' },
  sea: { light: '#d6effb', deep: '#8fcdf0' },
  leaf: { light: '#dff4e6', deep: '#93d6ae' },
  dusk: { light: '#e8e4fb', deep: '#b5a9ee' },
  peach: { light: '#ffe6d8', deep: '#ffb58d' },
}

const foam = each(16, index => {
  const [x, y] = [(index * 67) % 343, 12 + ((index * 43) % 190)]
  return `<circle cx="${x}" cy="${y}" r="${4 + (index % 5) * 4}" fill="#fff" opacity=".4"/>`
})

const card = (paint: string, mark: string) =>
  `<g transform="translate(196 34) rotate(9)"><rect x="3" y="5" width="118" height="76" rx="10" fill="#000" opacity=".12"/><rect width="118" height="76" rx="10" fill="${paint}"/><path d="M0 20h118v12H0Z" fill="#fff" opacity=".25"/><g transform="translate(80 54)" fill="#fff">${mark}</g><rect x="12" y="48" width="44" height="6" rx="3" fill="#fff" opacity=".7"/><rect x="12" y="60" width="28" height="6" rx="3" fill="#fff" opacity=".45"/></g>`

const star = '<path d="M0-14 4-4 14-4 6 3 9 14 0 7-9 14-6 3-14-4-4-4Z"/>'
const drop = '<path d="M0-14q10 13 10 19a10 10 0 0 1-20 0q0-6 10-19Z"/>'

const bigCar = (shape: keyof typeof shapes, paint: string, x = 28, y = 74, size = 1.75) =>
  `<ellipse cx="${x + 60 * size}" cy="${y + 51 * size}" rx="${58 * size}" ry="6" fill="#000" opacity=".1"/><g transform="translate(${x} ${y}) scale(${size})">${car(shapes[shape], paint)}</g>`

const ticket = (x: number, y: number, turn: number, paint: string, worth: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M8 0H60a6 6 0 0 0 12 0H150a8 8 0 0 1 8 8V64a8 8 0 0 1-8 8H72a6 6 0 0 0-12 0H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8Z" fill="${paint}"/><path d="M66 12v50" stroke="#fff" stroke-width="2" stroke-dasharray="4 5"/><g transform="translate(33 36)" fill="#fff">${worth}</g><g transform="translate(82 18) scale(.560)">${car(shapes.sedan, '#fff', '#ffffff55')}</g></g>`

const lance =
  '<g transform="translate(250 66)"><path d="M58 60Q70 20 34 22" fill="none" stroke="#374151" stroke-width="7" stroke-linecap="round"/><path d="M40 14 4 30 8 40 44 30Z" fill="#4b5563"/><path d="M30 26 36 50 46 48 42 22Z" fill="#374151"/></g><g stroke="#49a9ee" stroke-width="3.500" stroke-linecap="round" stroke-dasharray="9 7"><path d="M250 100 206 104M250 104 210 122M250 97 210 88"/></g>'

const shop =
  '<g transform="translate(40 40)"><rect x="8" y="40" width="184" height="104" rx="6" fill="#fff"/><path d="M0 14Q0 4 10 4H190Q200 4 200 14V44H0Z" fill="#f26a3d"/><path d="M25 4h25v40H25ZM75 4h25v40H75ZM125 4h25v40h-25ZM175 4h15q10 0 10 10v30h-25Z" fill="#fff" opacity=".85"/><path d="M0 44a12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0 12.500 12.500 0 0 0 25 0Z" fill="#d9552b"/><rect x="24" y="70" width="152" height="74" rx="4" fill="#bfe3f7"/></g>'

const alone = (drawing: string, x: number, y: number, size: number) =>
  `<g transform="translate(${172 - x * size} ${112 - y * size}) scale(${size})">${drawing}</g>`

/** Nothing important is in the lower third, because the app may lay a text over it. */
const pictures: Record<string, [ground: keyof typeof grounds, drawing: string, small?: string]> = {
  unlimited: [
    'sun',
    `${bigCar('sedan', '#ff8f3f')}${card('#2b3440', star)}`,
    alone(card('#2b3440', star), 248, 81, 2.2),
  ],
  selfService: ['sea', `${bigCar('suv', '#ffc400', 14)}${lance}`, alone(lance, 258, 106, 2.4)],
  community: [
    'leaf',
    `${bigCar('mpv', '#2f9e6b')}${card('#1f6f4a', drop)}`,
    alone(card('#1f6f4a', drop), 248, 81, 2.2),
  ],
  merchant: ['peach', `${shop}${bigCar('sedan', '#ffc400', 62, 112, 1.3)}`, alone(shop, 140, 112, 1.25)],
  threeWashes: [
    'sea',
    `${ticket(60, 104, -9, '#8fb9ff', drop)}${ticket(84, 76, -2, '#4f8ff0', drop)}${ticket(104, 46, 6, '#2a6bd6', drop)}`,
  ],
  wax: ['dusk', `${ticket(70, 96, -7, '#a493ea', star)}${ticket(98, 58, 5, '#6d57c9', star)}`],
  quick: ['sun', `${ticket(92, 70, -5, '#f26a3d', drop)}`],
  fragrance: [
    'peach',
    '<g transform="translate(171 108)"><rect x="-44" y="-32" width="88" height="92" rx="16" fill="#fff"/><rect x="-44" y="4" width="88" height="56" rx="14" fill="#ffb58d"/><rect x="-20" y="-54" width="40" height="24" rx="5" fill="#b5502a"/><path d="M-26-76q10-12 0-24M0-76q10-12 0-24M26-76q10-12 0-24" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/></g>',
  ],
  vacuum: [
    'leaf',
    `<path d="M120 150V90a46 46 0 0 1 92 0v14q0 20 22 20h30" fill="none" stroke="#374151" stroke-width="12" stroke-linecap="round"/><rect x="82" y="100" width="70" height="72" rx="14" fill="#2f9e6b"/><circle cx="117" cy="136" r="18" fill="#fff" opacity=".85"/>`,
  ],
}

const suds = each(11, index => {
  const [x, radius] = [index * 35 - 4, 26 + ((index * 7) % 4) * 6]
  return `<circle cx="${x}" cy="${292 + (index % 3) * 5}" r="${radius}" fill="#fff" opacity=".85"/><circle cx="${x - radius / 3}" cy="${280 + (index % 3) * 5}" r="${radius / 5}" fill="#fff"/>`
})

const draw = ([name, drawing]: [keyof typeof grounds, string, string?]) => {
  const { light, deep } = grounds[name]
  return svg(
    343,
    300,
    `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${deep}"/><stop offset="1" stop-color="${light}"/></linearGradient></defs><rect width="343" height="300" fill="url(#g)"/>${foam}<path d="M0 172Q171 138 343 172V300H0Z" fill="#fff" opacity=".38"/><g transform="translate(-17 6) scale(1.100)">${drawing}</g>${suds}`,
  )
}

const thumbnail = ([name, drawing, small = drawing]: [keyof typeof grounds, string, string?]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="12 -20 320 264" width="128" height="106"><rect x="12" y="-20" width="320" height="264" fill="${grounds[name].light}"/>${small}</svg>`

export const pictureOf = (name: keyof typeof pictures) => ({
  pictureUrl: `/pictures/mall/${name}.svg`,
  previewImage: `/pictures/mall/${name}-small.svg`,
})

export function addGoodsPictures(app: Hono) {
  app.get('/pictures/mall/:name{[\\w-]+\\.svg}', context => {
    const [, name, small] = context.req.param('name').match(/^(\w+?)(-small)?\.svg$/) ?? []
    const picture = pictures[name]
    return send(context, picture && (small ? thumbnail : draw)(picture))
  })
}
