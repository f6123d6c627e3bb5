/*
 * Wraps the service's routes in a middleware that can disturb chosen calls and logs the recent
 * ones for the desk. Troubles are kept by the last part of a path, and the careless flag applies
 * to every JSON answer. Hono runs handlers in the order they were added, so addCalls has to come
 * before the routes it should wrap.
 */
import type { Context, Hono } from 'hono'
import { getDateFormat } from '../../src/utils/dates'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { careless } from './careless'
import { decline, refuse } from './envelope'
import { SiteRefusal, siteDecline } from './siteEnvelope'

const KEPT = 60
const SLOW = 8000
/** Calls of the desk and of the simulated phone, which never fail. */
const OWN = /^\/(sandbox|phone)(\/|$)/
const SITES = /^\/(ks|hv)\//

type Trouble = 'refused' | 'broken' | 'slow' | 'lost'
const troubleNames: Record<Trouble, string> = {
  refused: '被拒绝',
  broken: '系统出错',
  slow: '很慢',
  lost: '照办，但回答丢失',
}

/**
 * '/ding/mqtt/getConnectInfo' gives 'getConnectInfo'. Paths that end alike therefore share one
 * trouble.
 */
const nameOf = (path = '') => path.split('/').at(-1) ?? ''

/**
 * Paths under /ks/ and /hv/ get the refusal in their own envelope.
 */
const refuseBusy = (context: Context) => {
  const text = '服务繁忙，请稍后再试'
  return SITES.test(context.req.path) ? siteDecline(context, new SiteRefusal(text)) : decline(context, text)
}

export function addCalls(app: Hono, desk: Desk) {
  const troubles = new Map<string, Trouble>()
  let isCareless = false
  const recent: { 时间: string; 接口: string; 结果: string }[] = []

  app.use(async (context, next) => {
    const { method, path } = context.req
    if (OWN.test(path)) return next()
    const trouble = troubles.get(nameOf(path))
    if (trouble === 'slow') await new Promise(resolve => setTimeout(resolve, SLOW))
    // 'refused' and 'broken' skip next, so the route never runs and nothing changes. 'slow' and
    // 'lost' do reach it: their work is done, only late or unanswered.
    if (trouble === 'refused') context.res = refuseBusy(context)
    else if (trouble === 'broken') context.res = refuse(context, '系统繁忙', 500)
    else await next()
    // the app gets no readable answer, as if the answer had been lost on its way
    if (trouble === 'lost') context.res = new Response(null, { status: 504 })
    const isJson = context.res.headers.get('content-type')?.includes('json')
    if (isCareless && isJson) {
      const { data, ...envelope } = await context.res.json()
      // The old response serves as the options of the new one, which keeps its status and headers.
      // Only data is altered, not the rest of the envelope.
      context.res = Response.json({ ...envelope, data: careless(data) }, context.res)
    }
    // Answers other than JSON, such as pictures, are logged only when a trouble was set for them.
    if (!trouble && !isJson) return
    recent.unshift({
      时间: getDateFormat(0, 'H:I:S'),
      接口: `${method} ${path}`,
      结果: trouble ? troubleNames[trouble] : String(context.res.status),
    })
    recent.length = Math.min(recent.length, KEPT)
  })

  desk.addPanel('calls', {
    title: '应用的请求',
    state: () => recent,
    switches: {
      trouble: {
        label: '让这个接口出问题',
        fields: { call: 'addFactoryCollect', trouble: troubleNames },
        run({ call, trouble }) {
          // Either the bare name or a whole path can be typed, with spaces around it.
          const name = nameOf(call?.trim())
          const route = app.routes.find(({ path }) => nameOf(path) === name)
          known(route, call)
          // A name has one trouble at a time; setting another replaces it.
          troubles.set(name, trouble as Trouble)
          return [...troubles].map(([name, kind]) => `${name} ${troubleNames[kind]}`).join('；')
        },
      },
      careless: {
        label: '所有接口随意作答（数字写成文字，空列表为 null，多出字段）',
        run() {
          isCareless = true
        },
      },
      fine: {
        label: '恢复所有接口',
        run() {
          troubles.clear()
          isCareless = false
        },
      },
    },
  })
}
