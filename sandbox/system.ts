/*
 * Answers the app's questions about system codes, parameters and versions from two fixed tables.
 * No request changes them.
 */
import type { Hono } from 'hono'
import type { SystemCode } from '../src/api/system'
import { answer } from './envelope'
import { sandboxSettings } from './settings'

const codes: Record<string, SystemCode[]> = {
  customer: [
    { sysCode: 'customer_telephone', sysContent: sandboxSettings.officialPhone },
    { sysCode: 'security_line', sysContent: sandboxSettings.safePhone },
  ],
}

const parameters: Record<string, string | number> = {
  TICKET_NEAREST_USABLE_FACTORY_DISTANCE: 50_000,
}

export function addSystem(app: Hono) {
  // A missing or unlisted type gives an empty list, so the app can loop over the answer without a
  // check.
  app.get('/sys/sysCode/getlist', context => answer(context, codes[context.req.query('sysType') ?? ''] ?? []))
  // A code without an entry gives null rather than an error.
  app.get('/sys/parameters/findSysParams', context =>
    answer(context, parameters[context.req.query('code') ?? ''] ?? null),
  )
  app.get('/sys/appVersion/get', context => answer(context, []))
}
