/*
 * Serves the icons of the tab bar, drawn on request from one path per tab. The same path gives
 * both states, chosen by the file name.
 */
import type { Hono } from 'hono'

const tabShapes: Record<string, string> = {
  tabHome: 'M5 13.5 15 5l10 8.5V24a1.5 1.5 0 0 1-1.5 1.5h-5V19h-7v6.5h-5A1.5 1.5 0 0 1 5 24Z',
  tabVip: 'M5 9.5l5.5 4L15 6l4.5 7.5 5.5-4-2 14.5H7Z',
  tabOrder:
    'M8 4.5h14A1.5 1.5 0 0 1 23.5 6v19.500l-4.25-2.500L15 25.5 10.75 23 6.5 25.500V6A1.5 1.5 0 0 1 8 4.500ZM11 11h8M11 16h8',
  tabMine: 'M15 5a5 5 0 1 1 0 10a5 5 0 0 1 0-10ZM5.5 25c.8-5 4.5-7.5 9.5-7.500s8.7 2.5 9.5 7.500Z',
}

/**
 * The paths are drawn for a 30 by 30 box. An active icon is filled and has a darker outline.
 */
const tabIcon = (shape: string, active: boolean) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 30"><path d="${shape}" fill="${active ? '#ffd500' : 'none'}" stroke="${active ? '#333' : '#999'}" stroke-width="1.7" stroke-linejoin="round" stroke-linecap="round"/></svg>`

/** The names end in .png, but the pictures are SVG. */
export function addPictures(app: Hono) {
  app.get('/carwash/v4/home/:name', context => {
    // "tabHomeActive.png" gives "tabHome" and "Active". The name is matched lazily, or it would
    // swallow the suffix. If nothing matches, the name is undefined and the lookup ends in a 404.
    const [, name, active] = context.req.param('name').match(/^(\w+?)(Active)?\.png$/) ?? []
    const shape = tabShapes[name]
    if (!shape) return context.notFound()
    return context.body(tabIcon(shape, !!active), 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'max-age=86400',
    })
  })
}
