/*
 * Holds the state of one simulated refuelling lane and publishes its changes under a topic that
 * ends in the lane number. Points are what the devices report, settings are conditions of the
 * site, and state keeps the car, the last problem and whether commands get through. The clock
 * moves an arriving car through a list of sites and later lets it leave. Callers should alter
 * points through change or place, because plain assignment tells nobody. stationOf turns settings
 * and points into the record sent to the app.
 */
import type { DeviceMessage, SentRefuelStation } from '../../src/api/refuelling'
import type { SentRefuelVehicle } from '../../src/api/refuelVehicles'
import type { Clock } from '../service/clock'

export const LANE = 3601

/** What the sensors report while a car drives in, until it stands right. */
const WAY_IN = ['0', '4', '6', '7', '2', '3', '5', '8', '1']
const STEP = 2
const TIME_TO_LEAVE = 20

/** In fen for a litre. */
export const prices: Record<string, number> = { 92: 745, 95: 793, 98: 912 }

export const Device = { paused: '0', idle: '1', serving: '2' } as const

export function openLane(clock: Clock, publish: (topic: string, message: string | object) => void) {
  const setting = {
    /** "2" open, "5" outside the opening hours, "3" paused. */
    operation: '2',
    scanTip: '',
    isNear: true,
    payTypes: '2,3',
    hasCamera: true,
    laneDir: '2',
  }
  const points = {
    deviceStatus: Device.idle as string,
    carSite: '0',
    reverseStatus: '0',
    adaptiveStatus: '1',
    validStatus: '1',
    oilCardStatus: '0',
    semiAutomaticStatus: '1',
  }
  const state = {
    car: {
      plateNumber: '浙A36K7M',
      vehicleTypeNo: 1101,
      brandName: '大众',
      vehicleTypeName: '朗逸',
      carAdaptationType: '3',
    } as SentRefuelVehicle & { plateNumber: string },
    message: undefined as DeviceMessage | undefined,
    takesCommands: true,
  }
  let way: string[] = []
  let stay = () => {}

  const tell = (message: object) => publish(`HV_POINT_CHANGE/${LANE}`, message)
  const report = (key: string, value: unknown) => tell({ type: 'data', key, value })
  // Points are stored before anything is published, so whoever reads them on a message finds the
  // new values, even when several change together.
  function change(news: Partial<typeof points>) {
    Object.assign(points, news)
    for (const [key, value] of Object.entries(news)) report(key, value)
  }

  let wait = 0
  clock.washing.each(seconds => {
    if (!way.length) return
    // With ticks of one second, the nine sites of WAY_IN come 2 seconds apart, so "1" is reached
    // after 18 seconds. Then the list is empty and the tick does nothing.
    wait -= seconds
    if (wait > 0) return
    wait = STEP
    change({ carSite: way.shift() })
  })

  return {
    setting,
    points,
    state,
    report,
    change,
    driveIn() {
      // Repeated calls are harmless: neither a drive under way nor a car already standing there is
      // started anew. The length is checked as well because the first site on the way is itself
      // "0".
      if (way.length || points.carSite !== '0') return
      // Copied because the tick empties the list with shift; WAY_IN must stay whole for the next
      // car.
      way = [...WAY_IN]
      wait = STEP
    },
    place(carSite: string) {
      // Drops a pending departure and the rest of a drive, since either would soon overwrite the
      // site set here.
      stay()
      way = []
      change({ carSite })
    },
    /** The car leaves unless the driver begins a new order. */
    leaveSoon() {
      // Cancels the earlier timer first, so that only one departure is pending.
      stay()
      stay = clock.washing.after(TIME_TO_LEAVE, () => change({ carSite: '0' }))
    },
    // The wrapper looks up stay when called; handing out the variable itself would fix it to the
    // first, empty function.
    stay: () => stay(),
    /** The code "0" means that all is well again. */
    say(code: string, msg = '', userDetailMsg = '') {
      const message = { type: 'msg', code, msg, userDetailMsg }
      // Both codes clear the stored problem, which lets the robot go on, yet they are still
      // published like any other.
      state.message = code === '0' || code === '110-1006' ? undefined : message
      tell(message)
    },
  }
}

export type Lane = ReturnType<typeof openLane>

export const stationOf = ({ setting, points }: Lane) =>
  ({
    stationName: '1号加油位',
    storeName: '滨江江晖路加油站',
    deviceStatus: points.deviceStatus,
    carSite: points.carSite,
    laneDir: setting.laneDir,
    reverseStatus: points.reverseStatus,
    distanceEnable: setting.isNear,
    stationOperationStatus: setting.operation,
    scanTip: setting.scanTip,
    adaptiveStatus: points.adaptiveStatus,
    validStatus: points.validStatus,
    oilPayTypeList: setting.payTypes,
    semiAutomaticSwitch: points.semiAutomaticStatus,
    price: JSON.stringify(prices),
    siteContactNumber: '0571-00003601',
  }) satisfies SentRefuelStation
