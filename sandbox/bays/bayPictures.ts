/*
 * Serves the washing film and the icons of the wash modes without picture files for the icons.
 * Small SVG helpers are combined into one mark per mode when the module loads, and the route sets
 * the wanted mark on a disc whose colours show whether it is active.
 */
import type { Hono } from 'hono'
import film from './howToWash.webm?inline'

/**
 * The path is drawn around its own origin, so x and y place the middle and size scales around it.
 */
const drop = (x: number, y: number, size = 1) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-12C6-4 9 0 9 4.500a9 9 0 0 1-18 0C-9 0-6-4 0-12Z"/>`
const bubble = (x: number, y: number, radius: number) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`
const spark = (x: number, y: number, size = 1) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-12 3-3 12 0 3 3 0 12-3 3-12 0-3-3Z"/>`

const marks: Record<string, string> = {
  bayStandard: drop(24, 36, 1.15) + bubble(42, 24, 7) + bubble(43, 42, 4.5),
  bayQuick: `${drop(40, 33, 1.25)}<path d="M10 24h14v4H10ZM6 33h16v4H6ZM10 42h14v4H10Z"/>`,
  bayFine: drop(23, 37, 1.15) + spark(42, 23, 0.95) + spark(44, 43, 0.6),
  bayRinse: drop(32, 22, 0.8) + drop(20, 40, 0.8) + drop(44, 40, 0.8),
}

const icon = (drawing: string, active: boolean) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="31" fill="${active ? '#fce032' : '#dcecfd'}"/><g fill="${active ? '#222' : '#1c64c8'}">${drawing}</g></svg>`

/**
 * An inlined import is a data URL, so the base64 content follows the first comma. It is decoded
 * once and shared by the requests.
 */
const filmBytes = Buffer.from(film.split(',')[1], 'base64')

export function addBayPictures(app: Hono) {
  app.get('/static-web-new/wechat/images/kestro/selfWashReady/video_how_self_wash.mp4', context =>
    context.body(filmBytes, 200, { 'content-type': 'video/webm', 'cache-control': 'max-age=86400' }),
  )
  app.get('/operate-kestro/carWashMode/:name', (context, next) => {
    // bayQuick-active.png gives bayQuick and a truthy second part, bayQuick.png leaves that part
    // undefined. A name that doesn't match leaves both undefined and goes on to the next handler.
    const [, name, active] = context.req.param('name').match(/^(\w+?)(-active)?\.png$/) ?? []
    if (!marks[name]) return next()
    return Promise.resolve(
      context.body(icon(marks[name], !!active), 200, {
        'content-type': 'image/svg+xml',
        'cache-control': 'max-age=86400',
      }),
    )
  })
}
