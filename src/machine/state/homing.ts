import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { machineFboxStatusAPI } from '@/api/machines'
import { topPage } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
import { inShortTime } from '@/utils/inTime'
import { getStatusCodeByMachineType, type MachineStatus } from './machineStatus'

type Points = NonNullable<MachineStatus['points']>

/** Nothing when the machine says nothing that can be read now: a box that is offline repeats what it said before. */
export async function readPoints({ factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = (await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))) ?? {}
  if (values.ONLINE === 0 || Object.keys(values).length === 0) return undefined
  return getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values).points
}

/** How a machine that was sent to its place is getting on. */
export function judgeHoming({
  homingData,
  waitData,
  warningData,
  stopData,
}: Pick<Points, 'homingData' | 'waitData' | 'warningData' | 'stopData'>) {
  if (homingData === 1) return 'moving'
  return waitData === 1 || (warningData !== 1 && stopData !== 1) ? 'home' : 'stuck'
}

/** No sensor sees a car. */
export const isEmpty = ({ stopAData, stopBData, carBodyData, carWheelData }: Points) =>
  [stopAData, stopBData, carBodyData, carWheelData].every(seen => seen === 0)

export interface Homing {
  station: MachineStation
  /** The page that can stop the machine. */
  address: string
  since: number
  /** The driver has had it stopped; whether it has, only the machine can say. */
  isHalted?: boolean
}

const HOMING = 'Q_CWApp_Homing'
/** A machine that has just been sent home may not tell of it yet. */
const TIME_TO_MOVE = 5000
/** No machine takes longer, not even one that can't be read any more. */
const LONGEST = 5 * 60_000

const keep = (homing?: Homing) => setStorage(HOMING, homing)

/** The machine that is on its way to its place, as far as this phone knows. */
export function knownHoming() {
  const homing = getStorage<Homing>(HOMING)
  return homing && Date.now() < homing.since + LONGEST ? homing : undefined
}

/** To be called before the command is sent: its answer may get lost while the machine moves. */
export const rememberHoming = (station: MachineStation) =>
  keep({ station, address: topPage()?.address ?? '', since: Date.now() })

export function noteHalt() {
  const homing = knownHoming()
  if (homing) keep({ ...homing, isHalted: true })
}

export const forgetHoming = () => keep()

/** Asks the machine whether it is still on its way. */
export async function checkHoming() {
  const asked = knownHoming()
  const points = asked && (await inShortTime(readPoints(asked.station)))
  const stands = !!points && judgeHoming(points) !== 'moving'
  // it may have been sent off again meanwhile
  if (stands && Date.now() > (knownHoming()?.since ?? 0) + TIME_TO_MOVE) forgetHoming()
}
