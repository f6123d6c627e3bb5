/*
 * Answers the app's requests about gantries: their data points, the parking check, the door
 * warnings and the reset after a stop. The handlers hold no state; they find the machine from a
 * query parameter and read or move its gantry through the gantries object. Two routes pass other
 * machines on with next(), so handlers registered later can still answer for them.
 */
import type { Context, Hono } from 'hono'
import type { SentPoints } from '../../src/api/machines'
import type { WashOrderCalls } from '../orders/washOrderCalls'
import { answer, decline, Refusal } from '../service/envelope'
import type { Gantries } from './gantries'
import type { Machines } from './machines'

interface Parts {
  machines: Machines
  gantries: Gantries
  calls: WashOrderCalls
}

export function addGantryCalls(app: Hono, { machines, gantries, calls }: Parts) {
  // Gives undefined both for an unknown machine and for one that isn't a gantry, so gantries.of
  // can't throw for what this returns.
  const named = (context: Context, key: string) => {
    const machine = machines.find(context.req.query(key))
    return machine && gantries.has(machine) ? machine : undefined
  }

  app.get('/device/deviceAttributeValue/getLatestValueByDeviceId', (context, next) => {
    const machine = named(context, 'id')
    return machine ? answer(context, gantries.pointsOf(machine)) : next()
  })
  app.get('/washorder/prepare/anticollision', (context, next) => {
    const machine = named(context, 'deviceNo')
    if (!machine) return next()
    gantries.expectCar(machine)
    return answer(context)
  })

  app.get('/device/deviceNew/state/get', context => {
    const machine = named(context, 'boxId')
    if (!machine) return answer(context)
    // a driver who asks for this wants to wash, so the car drives in
    gantries.expectCar(machine)
    const { work, seenAt } = gantries.of(machine)
    // Washing, stopped and homing all give '3'. An offline machine reports the moment it was last
    // seen, so its trigger time stops advancing.
    return answer(context, {
      status: work === 'standby' ? '1' : '3',
      triggerTime: machine.online ? Date.now() : seenAt,
    })
  })
  app.post('/docking/ud/uploadUserLocationInfo', context => answer(context))

  // The fence requests name a station, not a machine, so the first gantry at that station answers
  // for it. The id is compared as a string because query values are strings.
  const watched = (context: Context) =>
    machines.machines.find(
      machine => gantries.has(machine) && String(machine.station.id) === context.req.query('factoryId'),
    )
  const fence = '/factory/factoryDeviceElectronicFence'
  app.get(`${fence}/checkElectronicFenceConfig`, context => answer(context, !!watched(context)))
  app.get(`${fence}/inspectionPointInformation`, context => {
    const machine = watched(context)
    if (!machine) return answer(context)
    const { left, right } = gantries.of(machine).doors
    return answer(context, {
      '视觉检测-左车门预警': left ? '1' : '0',
      '视觉检测-右车门预警': right ? 1 : 0,
    } satisfies SentPoints)
  })

  app.get('/washorder/userHome/checkMachineRecoverStatus', context => {
    const machine = named(context, 'deviceNo')
    const { work, needsStaff } = machine ? gantries.of(machine) : {}
    // A stopped gantry that needs staff gets null, the same answer as one at standby, so the app
    // isn't offered a reset.
    if (work === 'stopped') return answer(context, needsStaff ? null : { status: '0' })
    return answer(context, work === 'homing' ? { status: 2 } : null)
  })
  const machineOf = (context: Context) => {
    const machine = named(context, 'deviceNo')
    if (!machine) throw new Refusal('设备不存在，请重新扫码')
    return machine
  }
  app.get('/washorder/userHome/ordinaryAutoResetV2', context => {
    gantries.goHome(machineOf(context))
    return answer(context)
  })
  app.get('/washorder/userHome/stopMachineV2', context => {
    const machine = machineOf(context)
    // Stopping goes through change, which cancels the homing timer. The gantry is then stopped
    // again, and a new reset is possible.
    if (gantries.of(machine).work !== 'homing') throw new Refusal('洗车机未在移动')
    gantries.stop(machine)
    return answer(context)
  })
  /** The answer's error text says how far the machine is. */
  app.get('/washorder/washCar/autoReset', context => {
    const machine = machineOf(context)
    // With a free way, the first call on a stopped gantry starts the way home and answers plainly.
    // Calls in the next 7 seconds are declined as still homing, and later ones as arrived. A
    // washing gantry falls through to goHome, which refuses it.
    const { work } = gantries.of(machine)
    if (work === 'homing') return decline(context, '洗车机归位中，请稍后')
    if (work === 'standby') return decline(context, '洗车机已归位成功')
    gantries.goHome(machine)
    return answer(context)
  })
  app.get('/washorder/canScanByVdl', context => {
    const { machine } = calls.own(context)
    return answer(context, gantries.has(machine) && gantries.of(machine).work === 'standby' ? 1 : 0)
  })
}
