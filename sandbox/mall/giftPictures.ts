import type { Hono } from 'hono'
import { car, each, send, shapes, svg } from '../orders/washPictures'

interface Theme {
  light: string
  deep: string
  /** Drawn on a field of 200 by 120. */
  scene: string
}

const bow = (x: number, y: number, size: number, paint: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="${paint}"><path d="M0 0C-12-16-34-14-30 0S-12 14 0 0C12-16 34-14 30 0S12 14 0 0Z"/><path d="M-3 2-14 24-6 21-2 27 3 4ZM3 2 14 24 6 21 2 27-3 4Z" opacity=".8"/><circle r="6"/></g>`

const cake =
  '<g transform="translate(100 34)"><path d="M-48 44H48V76a6 6 0 0 1-6 6H-42a6 6 0 0 1-6-6Z" fill="#fff"/><path d="M-48 44H48V56q-8 9-16 0t-16 0-16 0-16 0-16 0-16 0Z" fill="#ffd24d"/><path d="M-32 20H32V44H-32Z" fill="#ffe9ef"/><path d="M-32 20H32V28q-8 8-16 0t-16 0-16 0-16 0Z" fill="#f2668b"/><g stroke="#fff" stroke-width="5" stroke-linecap="round"><path d="M-16 18V4M0 18V0M16 18V4"/></g><g fill="#ffd24d"><path d="M-16-8q6 6 0 11-6-5 0-11ZM0-12q6 6 0 11-6-5 0-11ZM16-8q6 6 0 11-6-5 0-11Z"/></g></g>'

const road =
  '<circle cx="148" cy="30" r="16" fill="#ffe27a"/><path d="M0 84 46 40 78 70 112 34 160 84Z" fill="#fff" opacity=".5"/><path d="M-60 108Q100 78 260 108L600 150V190H-60Z" fill="#fff" opacity=".85"/>'

const heart = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0 10C-26-8-14-28 0-16 14-28 26-8 0 10Z"/>`

const lantern = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><path d="M0-40V-24" stroke="#ffd24d" stroke-width="3"/><ellipse rx="25" ry="22" fill="#ffd24d"/><path d="M0-22V22M-13-19Q-20 0-13 19M13-19Q20 0 13 19" stroke="#e8a91c" stroke-width="2.500" fill="none"/><rect x="-11" y="-27" width="22" height="7" rx="2" fill="#fff1b8"/><rect x="-11" y="20" width="22" height="7" rx="2" fill="#fff1b8"/><path d="M-6 28V44M0 28V48M6 28V44" stroke="#ffd24d" stroke-width="2.500"/></g>`

const stars = each(9, index => {
  const [x, y] = [14 + ((index * 73) % 178), 10 + ((index * 31) % 66)]
  return `<path transform="translate(${x} ${y}) scale(${0.5 + (index % 3) * 0.3})" d="M0-9 2-2 9 0 2 2 0 9-2 2-9 0-2-2Z" fill="#ffe27a"/>`
})

const onRoad = (shape: keyof typeof shapes, paint: string) =>
  `<g transform="translate(38 50) scale(1.040)">${car(shapes[shape], paint)}</g>`

const themes: Record<string, Theme> = {
  birthday: { light: '#ffe3ea', deep: '#ff9db5', scene: cake },
  journey: { light: '#d9f1f4', deep: '#63bccb', scene: road + onRoad('sedan', '#ffc400') },
  thanks: {
    light: '#ffe8db',
    deep: '#ff9f7a',
    scene: `<g fill="#fff">${heart(100, 72, 2.3)}</g><g fill="#fff" opacity=".55">${heart(46, 52, 0.9)}${heart(154, 46, 1.1)}${heart(168, 92, 0.6)}${heart(30, 96, 0.6)}</g>${bow(100, 66, 0.7, '#f2668b')}`,
  },
  newCar: {
    light: '#fff3c4',
    deep: '#ffc933',
    scene: `<ellipse cx="100" cy="103" rx="66" ry="7" fill="#000" opacity=".1"/>${onRoad('suv', '#fff')}${bow(100, 52, 1, '#f26a3d')}`,
  },
  festival: { light: '#ffdcd2', deep: '#e2523a', scene: lantern(52, 52) + lantern(100, 62) + lantern(148, 52) },
  night: { light: '#dfe3fb', deep: '#5563b8', scene: `${stars}${road}${onRoad('mpv', '#a9d8ff')}` },
}

const gradient = ({ light, deep }: Theme, end = '1') =>
  `<defs><linearGradient id="g" x2="${end}" y2="1"><stop stop-color="${deep}"/><stop offset="1" stop-color="${light}"/></linearGradient></defs>`

const foam = (width: number, height: number, count: number) =>
  each(
    count,
    index =>
      `<circle cx="${(index * 89) % width}" cy="${(index * 57) % height}" r="${5 + (index % 5) * 5}" fill="#fff" opacity=".2"/>`,
  )

const forms: Record<string, (theme: Theme) => string> = {
  card: theme =>
    svg(
      300,
      160,
      `${gradient(theme)}<rect width="300" height="160" fill="url(#g)"/>${foam(300, 160, 12)}<g transform="translate(33 8) scale(1.170)">${theme.scene}</g>`,
    ),
  page: theme =>
    svg(375, 550, `${gradient(theme, '0')}<rect width="375" height="550" fill="url(#g)"/>${foam(375, 550, 40)}`),
  banner: theme =>
    svg(
      345,
      110,
      `${gradient(theme)}<rect width="345" height="110" rx="10" fill="url(#g)"/>${foam(345, 110, 14)}<g transform="translate(128 -8)">${theme.scene}</g>${bow(64, 52, 1.2, '#f26a3d')}`,
    ),
  band: theme =>
    svg(
      345,
      80,
      `${gradient(theme)}<rect width="345" height="80" fill="url(#g)"/>${foam(345, 80, 12)}<g transform="translate(10 0) scale(.660)">${theme.scene}</g>`,
    ),
}

export const giftDesigns = Object.keys(themes).map((name, index) => ({
  id: 301 + index,
  picture1: `/pictures/gifts/${name}-card.svg`,
  picture2: `/pictures/gifts/${name}-page.svg`,
  picture3: `/pictures/gifts/${name}-band.svg`,
}))

export function addGiftPictures(app: Hono) {
  app.get('/pictures/gifts/:name{\\w+-\\w+\\.svg}', context => {
    const [name, form] = context.req.param('name').slice(0, -4).split('-')
    return send(context, themes[name] && forms[form]?.(themes[name]))
  })
}
