/*
 * Collects what the app reports about itself, namely tracking events, push registrations and SDK
 * calls, in three separate logs. Each log has a desk panel and a function that adds a row; the
 * routes only unpack the request and call that function.
 */
import type { Hono } from 'hono'
import { getDateFormat } from '../../src/utils/dates'
import type { Desk } from '../desk/desk'
import { answer } from './envelope'

type Row = Record<string, unknown>

/**
 * Counts for each log on its own.
 */
const KEPT = 200

export function addRecords(app: Hono, desk: Desk) {
  const addLog = (name: string, title: string) => {
    const rows: Row[] = []
    desk.addPanel(name, {
      title,
      // The panel and the writer share this one array, so clearing must empty it in place.
      state: () => rows,
      switches: { clear: { label: '清空', run: () => void rows.splice(0) } },
    })
    return (row: Row) => {
      // The row is spread last, so a 时间 of its own would replace the one set here.
      rows.unshift({ 时间: getDateFormat(0, 'H:I:S'), ...row })
      // Without Math.min a short list would be stretched to 200 with empty slots.
      rows.length = Math.min(rows.length, KEPT)
    }
  }

  const track = addLog('track', '埋点服务')
  for (const kind of ['trackEventRecord', 'trackPageRecord'])
    app.post(`/track/${kind}/saveData`, async context => {
      track({ kind, ...(await context.req.parseBody()) })
      return answer(context)
    })
  app.get('/track/trackThirdJumpRecord/saveData', context => {
    track({ kind: 'trackThirdJumpRecord', ...context.req.query() })
    return answer(context)
  })

  const push = addLog('push', '推送绑定')
  app.post('/msgcore/appMsgPushUserDeviceInfo/submit', async context => {
    push(await context.req.json())
    return answer(context)
  })

  const calls = addLog('analytics', '手机 SDK 调用')
  app.post('/phone/calls', async context => {
    // Added one by one, so the last call of a batch ends up on top.
    for (const call of await context.req.json<Row[]>()) calls(call)
    return context.body(null, 204)
  })
}
