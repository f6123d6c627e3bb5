/*
 * Adds the HTTP calls about the lane itself: its products, messages, camera and car, the card
 * watch, and the driver's commands. A middleware first turns away requests for another station,
 * then the handlers read or change the shared lane. Commands also pass a check of the running
 * order before they reach the robot. Refusals are thrown as SiteRefusal, while results go out
 * through siteAnswer.
 */
import type { Context, Hono } from 'hono'
import type { Clock } from '../service/clock'
import { SiteRefusal, siteAnswer } from '../service/siteEnvelope'
import { carModels, unfit } from './carModels'
import { LANE, type Lane, prices } from './lane'
import type { RefuelOrders } from './refuelOrders'
import type { Robot } from './robot'

interface Parts {
  lane: Lane
  orders: RefuelOrders
  robot: Robot
  clock: Clock
  userId: (context: Context) => number
}

const TIME_AT_PUMP = 8

export function addLaneCalls(app: Hono, { lane, orders, robot, clock, userId }: Parts) {
  app.use('/station/*', async (context, next) => {
    // GET requests carry the station in the query, others in a JSON body. Hono keeps the parsed
    // body, so the handlers can read it again. A request that names no station is taken to mean
    // this one.
    const { stationId = LANE } = context.req.method === 'GET' ? context.req.query() : await context.req.json()
    // Compared as text, since the query yields "3601" and LANE is a number.
    if (String(stationId) !== String(LANE)) throw new SiteRefusal('工位不存在')
    await next()
  })

  app.get('/station/getGunProductList', context =>
    siteAnswer(
      context,
      Object.keys(prices).map(oilProductNum => ({ oilProductNum })),
    ),
  )
  app.get('/station/getStationMqMessage', context => siteAnswer(context, lane.state.message ?? null))
  app.get('/station/getStationCameraList', context =>
    siteAnswer(context, lane.setting.hasCamera ? [{ cameraSerial: `CAM${LANE}` }] : null),
  )

  app.get('/station/getStationVehicleTypeInfo', context => siteAnswer(context, lane.state.car))
  app.get('/station/getVehicleTypeList', context => siteAnswer(context, carModels))
  app.post('/station/updateStationVehicleType', async context => {
    const { vehicleTypeNo } = await context.req.json()
    // Only models can be chosen, not brands. Thus 10501 finds GL8, whose parentId "105" leads to
    // 别克; as GL8 is listed in unfit, the car gets adaptation type "1".
    const model = carModels.find(({ id, level }) => level === 2 && String(id) === String(vehicleTypeNo))
    const brand = carModels.find(({ id }) => String(id) === model?.parentId)
    if (!model || !brand) throw new SiteRefusal('车型不存在')
    // Merges into the existing car, so its plate number survives the change of model.
    Object.assign(lane.state.car, {
      vehicleTypeNo: model.id,
      vehicleTypeName: model.name,
      brandName: brand.name,
      carAdaptationType: unfit.includes(String(model.name)) ? '1' : '3',
    })
    return siteAnswer(context)
  })

  /** The app waits until the driver has put a card into the pump. */
  app.post('/station/updateCardMonitorTrigger', async context => {
    // Only the number 1 starts the watch. Anything else resets the card to "0", and a card already
    // reported sets no new timer.
    const watches = (await context.req.json()).triggerStatus === 1
    if (!watches) lane.change({ oilCardStatus: '0' })
    else if (lane.points.oilCardStatus === '0')
      clock.washing.after(TIME_AT_PUMP, () => lane.change({ oilCardStatus: '1' }))
    return siteAnswer(context)
  })

  // Must run before a command takes effect. Without a running order there is no userId to match,
  // so the caller is refused just as for someone else's order.
  function command(context: Context) {
    if (orders.serving()?.userId !== userId(context)) throw new SiteRefusal('订单已结束')
    if (!lane.state.takesCommands) throw new SiteRefusal('设备无响应，请重试或联系现场人员')
  }
  app.post('/station/updateStationDeviceOperateStatus', async context => {
    command(context)
    // "2" ends the order; any other value clears the reported problem, after which the robot's
    // tick resumes the step where it waited.
    if ((await context.req.json()).deviceOperateStatus === '2') robot.stop()
    else lane.say('0')
    return siteAnswer(context)
  })
  app.post('/station/updateOrderAbortStatus', context => {
    command(context)
    robot.stop()
    return siteAnswer(context)
  })
}
