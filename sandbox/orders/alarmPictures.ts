/*
 * Serves drawings for alarms under fixed picture names. They are put together once on loading, and
 * a name that isn't listed gets a not found reply.
 */
import type { Hono } from 'hono'
import { car, shapes, svg } from './washPictures'

/**
 * `mark` comes last in the drawing and therefore lies on top of the car.
 */
const stopped = (mark: string) =>
  svg(
    320,
    183,
    `<rect width="320" height="183" fill="#eef4f9"/><path d="M0 150h320v33H0Z" fill="#d3dde6"/>
    <path d="M70 150V46a14 14 0 0 1 14-14h152a14 14 0 0 1 14 14v104h-24V60H94v90Z" fill="#3f6f9c"/>
    <circle cx="160" cy="24" r="11" fill="#e5392b"/><path d="M160 4V0M140 10l-5-5M180 10l5-5" stroke="#e5392b" stroke-width="4" stroke-linecap="round"/>
    <g transform="translate(92 84) scale(1.140)">${car(shapes.sedan, '#ffcb05')}</g>${mark}`,
  )

const pictures: Record<string, string> = {
  'collision.jpg': stopped(
    '<path d="M232 96l8 12 14-4-5 14 12 8-14 4 2 15-12-9-11 10 0-15-14-3 12-9-6-13 14 3Z" fill="#ff7a45" stroke="#fff" stroke-width="2"/>',
  ),
  'other_5.jpg': stopped(''),
  'other_6.jpg': stopped(''),
}

export const addAlarmPictures = (app: Hono) =>
  app.get('/static-web-new/wechat/images/autowash/alarm/:name', context => {
    const picture = pictures[context.req.param('name')]
    // The names end in .jpg but the content is SVG, so the header has to state the real type.
    return picture ? context.body(picture, 200, { 'content-type': 'image/svg+xml' }) : context.notFound()
  })
