/*
 * Answers the calls about tunnels: their point values, the arrival of a car and the exit gate.
 * Each call that concerns one tunnel resolves it through named, then reads or changes it through
 * the shared Tunnels object. Two paths pass machines of other kinds on with next, so a handler for
 * those must be registered after these.
 */
import type { Context, Hono } from 'hono'
import { answer, Refusal } from '../service/envelope'
import type { Machines } from './machines'
import type { Tunnels } from './tunnels'

interface Parts {
  machines: Machines
  tunnels: Tunnels
}

export function addTunnelCalls(app: Hono, { machines, tunnels }: Parts) {
  // A known machine that isn't a tunnel gives undefined, just like an unknown id.
  const named = (context: Context, key: string) => {
    const machine = machines.find(context.req.query(key))
    return machine && tunnels.has(machine) ? machine : undefined
  }

  app.get('/device/deviceAttributeValue/listLatestValuesByDeviceId', context => {
    const machine = named(context, 'deviceId')
    return answer(context, machine ? tunnels.pointsOf(machine) : null)
  })
  app.get('/device/deviceAttributeValue/getLatestValueByDeviceId', (context, next) => {
    const machine = named(context, 'id')
    return machine ? answer(context, tunnels.pointsOf(machine)) : next()
  })
  app.get('/washorder/prepare/anticollision', (context, next) => {
    const machine = named(context, 'deviceNo')
    // tunnels.expectCar must not run for another kind of machine, so the request is passed on
    // before it.
    if (!machine) return next()
    tunnels.expectCar(machine)
    return answer(context)
  })
  app.post('/device/deviceNew/dmon/start', context => answer(context))

  app.get('/washorder/washCar/switchTunnelGate', context => {
    const machine = named(context, 'deviceNo')
    if (!machine) throw new Refusal('设备不存在，请重新扫码')
    // Any value other than '1', or none, closes the gate.
    const isOpen = context.req.query('status') === '1'
    tunnels.moveGate(machine, isOpen)
    return context.json({ code: 200, data: null, info: isOpen ? '正在开闸，请稍候' : '正在关闸，请稍候' })
  })
}
