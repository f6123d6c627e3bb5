/*
 * Answers the calls about a bay, its machine, its modes and the guides a driver has seen. Reading
 * calls look the bay up and answer from its current state. Calls that steer a running wash first
 * check the caller's order and the connection, then hand over to the machine, which throws if its
 * state does not allow the step.
 */
import type { Context, Hono } from 'hono'
import type { BayGuide, SentBayMode } from '../../src/api/bay'
import { SiteRefusal, siteAnswer } from '../service/siteEnvelope'
import { bayModes } from './bayModes'
import { type BayOrders, offers } from './bayOrders'
import { type Bay, type Bays, deviceOf, stationOf } from './bays'

export type SeenGuides = Map<number, Partial<Record<BayGuide, string>>>

interface Parts {
  bays: Bays
  orders: BayOrders
  guides: SeenGuides
  userId: (context: Context) => number
}

const TIME_USED_UP = '106192'

export function addBayDeviceCalls(app: Hono, { bays, orders, guides, userId }: Parts) {
  const asked = (context: Context) => bays.find(context.req.query('stationId'))

  // An order counts as in service until it is ended, even if its paid time is over. With no order
  // at the bay the comparison fails as well, so the caller is refused.
  function inService(context: Context, bay: Bay) {
    const order = orders.serving(bay)
    if (order?.userId !== userId(context)) throw new SiteRefusal('订单不存在或已过期', '106221')
    if (!bay.setting.isOnline) throw new SiteRefusal('设备离线，请稍后再试')
    return order
  }
  // Stricter than the check above: the paid time must still be running too.
  function withTime(context: Context, bay: Bay) {
    if (Date.now() > inService(context, bay).endsAt) throw new SiteRefusal('洗车时长已用完', TIME_USED_UP)
  }

  app.get('/station/getStationInfoClient', context => siteAnswer(context, stationOf(asked(context))))
  app.get('/device/getDeviceInfoClient', context => siteAnswer(context, deviceOf(asked(context))))
  app.get('/station/getStationDistanceClient', context =>
    siteAnswer(context, { checkEnable: String(asked(context).setting.isNear) }),
  )
  app.get('/device/getClientDeviceStartSite', context =>
    siteAnswer(context, { carPositionStatus: asked(context).setting.isTurned ? '1' : '0' }),
  )
  app.get('/station/getStationSubscribeClientList', context => {
    // The bay is looked up but not used in the answer, as the offers are the same at each bay.
    asked(context)
    return siteAnswer(
      context,
      Object.entries(offers).map(([subscribeChargingStandardType, { minutes, price }]) => ({
        subscribeChargingStandardType,
        washCarTime: minutes,
        washCarPrice: String(price),
      })),
    )
  })

  app.post('/device/updateDeviceStatus', async context => {
    const bay = bays.find((await context.req.json()).stationId)
    if (!bay.setting.isOnline) throw new SiteRefusal('设备离线，请稍后再试')
    // The machine refuses this while it washes or is already resetting.
    bay.machine.reset()
    return siteAnswer(context)
  })
  app.post('/device/updateClientDeviceStatus', async context => {
    const { stationId, deviceOperatorEvent } = await context.req.json()
    const bay = bays.find(stationId)
    // Event "1" lets a paused wash go on and so needs time left. Pausing and resetting must still
    // work after the time has run out.
    if (deviceOperatorEvent === '1') withTime(context, bay)
    else inService(context, bay)
    bay.machine.command(deviceOperatorEvent)
    return siteAnswer(context)
  })
  app.post('/device/updateClientCustomStep', async context => {
    const { orderId, customStep } = await context.req.json()
    // The bay is taken from the caller's order, not from the request.
    const { bay } = orders.find(orderId, userId(context))
    inService(context, bay)
    bay.machine.choose(customStep)
    return siteAnswer(context)
  })

  app.get('/mode/getClientModeInfoList', context => {
    const running = asked(context).machine.state.mode
    // The comparison is by identity: the machine keeps the very object from this list, so copying
    // a mode at the start would make none appear as running.
    const modes: SentBayMode[] = bayModes.map(mode => ({ ...mode, modeUseStatus: mode === running ? 2 : 1 }))
    return siteAnswer(context, modes)
  })
  app.post('/mode/updateClientModeInfoAndDeviceStatus', async context => {
    const { orderId, id } = await context.req.json()
    const { bay } = orders.find(orderId, userId(context))
    // A start needs remaining time, while choosing a step above needs just the order.
    withTime(context, bay)
    bay.machine.start(id)
    return siteAnswer(context)
  })

  app.get('/guide/getClientGuideShow', context => siteAnswer(context, guides.get(userId(context)) ?? null))
  app.post('/guide/updateClientGuideShow', async context => {
    const { clientGuideShowKey } = await context.req.json<{ clientGuideShowKey: BayGuide }>()
    // The earlier guides are spread in first, or seeing a second guide would forget the first.
    // Spreading undefined is harmless for a user's first one.
    guides.set(userId(context), { ...guides.get(userId(context)), [clientGuideShowKey]: 'true' })
    return siteAnswer(context)
  })
}
