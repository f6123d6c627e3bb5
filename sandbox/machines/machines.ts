/*
 * Builds the sandbox's washing machines from a fixed table and answers the calls that look one up.
 * Each row of the table becomes one Machine joined to its station, and these objects are handed
 * out as they are, so a later change to a status or to online shows in the next answer. The find
 * function is the common way from an id in a request to a Machine, and recordOf turns a Machine
 * into the nested record that the app reads. A successful lookup by device number also moves the
 * latest machine, which callers read through a function.
 */
import type { Hono } from 'hono'
import type { SentMaintenanceStatus } from '../../src/api/favourites'
import type { SentMachineStation } from '../../src/api/machineInfo'
import { answer } from '../service/envelope'
import type { Station } from '../stations/stations'

type MachineKind = 'robot' | 'timed' | 'guided' | 'gantry' | 'tunnel'

export interface Machine {
  /** The number in the machine's code. */
  deviceNo: string
  kind: MachineKind
  station: Station
  num: number
  /** Other services know the machine by these ids. */
  id: number
  deviceId: number
  boxUid: string
  thirdDeviceId: string
  /** 2000 is open, 2050 is in maintenance. */
  status: number
  online: boolean
  isWithoutWechat?: boolean
  failingStarts: number
  /** Companies whose customers are served in another way here: an oil company, or one that sells only in Alipay. */
  partner?: 'oil' | 'oilCoupon' | 'alipay' | 'night'
  /** A company pays for its drivers' washes: they see no amounts. */
  isSettledByPartner?: boolean
}

export const STATION_NUMBERS: Record<MachineKind, number> = {
  robot: 9997,
  timed: 9999,
  guided: 9998,
  gantry: 1001,
  tunnel: 4001,
}

const products: Record<MachineKind, { machineTypeId: number; productKey: string }> = {
  robot: { machineTypeId: 60, productKey: 'a0' },
  timed: { machineTypeId: 60, productKey: 'a0' },
  guided: { machineTypeId: 60, productKey: 'a0' },
  gantry: { machineTypeId: 10, productKey: 'Rarevur' },
  tunnel: { machineTypeId: 40, productKey: 'tunnel' },
}

/**
 * A station id here must exist in the list given to addMachines, because the result of that lookup
 * is cast and a wrong id would leave station undefined. The last number tells apart machines at
 * one station: 101 has 1, 2 and 3.
 */
const sites: [deviceNo: string, kind: MachineKind, stationId: number, num: number][] = [
  ['3001', 'robot', 101, 1],
  ['3002', 'robot', 102, 1],
  ['3003', 'robot', 21140, 2],
  ['3101', 'timed', 103, 1],
  ['3102', 'timed', 101, 2],
  ['3103', 'timed', 21140, 3],
  ['3201', 'guided', 102, 2],
  ['3202', 'guided', 101, 3],
  ['3301', 'gantry', 104, 1],
  ['3401', 'tunnel', 105, 1],
]

export function addMachines(app: Hono, stations: Station[]) {
  // The ids are derived from the device number, so 3001 gets id 13001 and deviceId 23001. The
  // offsets keep the three number ranges apart, and find can match against all of them without
  // mistaking one for another.
  const machines = sites.map(
    ([deviceNo, kind, stationId, num]): Machine => ({
      deviceNo,
      kind,
      station: stations.find(({ id }) => id === stationId) as Station,
      num,
      id: 10_000 + Number(deviceNo),
      deviceId: 20_000 + Number(deviceNo),
      boxUid: `FBOX${deviceNo}`,
      thirdDeviceId: `RX${deviceNo}`,
      status: 2000,
      online: true,
      failingStarts: 0,
    }),
  )

  /** Calls name a machine by any of its ids. */
  const find = (key: unknown) =>
    machines.find(({ deviceNo, id, deviceId, boxUid, thirdDeviceId }) =>
      [deviceNo, id, deviceId, boxUid, thirdDeviceId].some(known => String(known) === String(key)),
    )

  // Starts at the first row, so latest() has a machine before the first lookup.
  let [latest] = machines
  app.get('/factory/factory/getByDeviceNo', context => {
    // The key is compared as text, so the query "13001" matches the numeric id. An absent
    // parameter becomes "undefined", which matches no machine.
    const machine = find(context.req.query('deviceNo'))
    // An unknown number keeps the previous machine and answers null.
    latest = machine ?? latest
    return answer(context, machine ? recordOf(machine) : null)
  })

  // Sends the three statuses apart, so the caller can tell a closed station from a closed machine.
  // isOpen below joins the same three into one answer.
  app.get('/factory/zeroFactoryInfo/getMaintenanceStatus', context => {
    const machine = find(context.req.query('factoryDeviceId'))
    if (!machine) return answer(context)
    return answer(context, {
      factoryStatus: machine.station.status,
      factoryWorkStatus: machine.station.workStatus,
      deviceBusinessStatus: machine.status,
    } satisfies SentMaintenanceStatus)
  })

  // Being online plays no part here: an offline machine can still count as open.
  const isOpen = ({ station, status }: Machine) =>
    station.status === 2000 && station.workStatus === 0 && status === 2000

  return {
    machines,
    find,
    isOpen,
    // A function, because latest is reassigned. A plain property would stay at the first machine.
    latest: () => latest,
  }
}

export type Machines = ReturnType<typeof addMachines>

/** By the station's status. */
const stationStatus: Record<number, number | undefined> = { 9: 3000, 20: 1090 }

function recordOf(machine: Machine) {
  const { deviceNo, kind, station, num, id, deviceId, boxUid, thirdDeviceId, status, partner } = machine
  const isDrivenInto = kind === 'gantry' || kind === 'tunnel'
  // For gantries and tunnels, a station's work status can replace the machine's own status. With 9
  // the record says 3000 and rest is false; with another non-zero value, such as 1, rest is true
  // and the machine's own status is sent. Other kinds ignore the station's work status here.
  const closed = isDrivenInto ? stationStatus[station.workStatus] : undefined
  return {
    id: station.id,
    name: station.name,
    address: station.address,
    lat: station.lat,
    lng: station.lng,
    provinceId: 33,
    // only the operator's own stations give points
    factoryType: isDrivenInto ? 1 : 0,
    rest: isDrivenInto && station.workStatus !== 0 && !closed,
    factoryParameterVO: partner === 'night' ? { dayNightMode: 1, dayNightModeValue: 1 } : undefined,
    factoryDeviceId: id,
    factoryDevice: {
      id,
      deviceNo,
      deviceId,
      boxUid,
      thirdDeviceId,
      stationNum: STATION_NUMBERS[kind],
      // 1 marks machines that wash pickups
      boxNum: num + (isDrivenInto ? 1 : 0),
      adStatus: kind === 'tunnel' ? '1' : '0',
      status: closed ?? status,
    },
    deviceWithTypeVO: {
      machineTypeId: products[kind].machineTypeId,
      machineType: { productKey: products[kind].productKey },
    },
    factoryDeviceTradeConfigs: [...(machine.isWithoutWechat ? [] : [{ type: 1 }]), { type: 2 }, { type: 3 }],
    factoryBusinessA0: { factoryAttributeCode_16: kind === 'robot' ? '1' : '0' },
  } satisfies SentMachineStation
}
