/*
 * Serves a page per driver that gives a phone window its device id and then moves on to the app.
 */
import type { Hono } from 'hono'
import type { Users } from '../people/users'
import { keyOn, onSecondPhone } from './secondPhone'

export function addDriverPhones(app: Hono, { users, devices }: Users) {
  app.get('/sandbox/phone/:userId{\\d+}', context => {
    const id = Number(context.req.param('userId'))
    if (!users.has(id)) return context.notFound()
    const uuid = `desk-${id}`
    devices.set(uuid, id)
    // Encoded twice: once as the stored JSON value, once as a script literal. For id 7 the value
    // stored is "desk-7", quotes included.
    const memory = [keyOn(String(id), 'w_openid'), JSON.stringify(uuid)].map(text => JSON.stringify(text)).join()
    return context.html(
      `<script>localStorage.setItem(${memory}); location.replace('${onSecondPhone('/pages/index/index', id)}')</script>`,
    )
  })
}
