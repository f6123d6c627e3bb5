import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { machineFboxStatusAPI } from '@/api/machines'
import { topPage } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
import { inShortTime } from '@/utils/inTime'
import { getStatusCodeByMachineType, type MachineStatus } from './machineStatus'

type Points = NonNullable<MachineStatus['points']>

/** Undefined if the machine's state isn't known now. A machine that is offline only repeats its old values. */
export async function readPoints({ factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = (await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))) ?? {}
  if (values.ONLINE === 0 || Object.keys(values).length === 0) return undefined
  return getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values).points
}

export function judgeHoming({
  homingData,
  waitData,
  warningData,
  stopData,
}: Pick<Points, 'homingData' | 'waitData' | 'warningData' | 'stopData'>) {
  if (homingData === 1) return 'moving'
  return waitData === 1 || (warningData !== 1 && stopData !== 1) ? 'home' : 'stuck'
}

export const isBayEmpty = ({ stopAData, stopBData, carBodyData, carWheelData }: Points) =>
  [stopAData, stopBData, carBodyData, carWheelData].every(seen => seen === 0)

interface Homing {
  station: MachineStation
  address: string
  since: number
  /** The driver has sent the stop command; only the machine's points show whether it worked. */
  isHalted?: boolean
}

const HOMING = 'Q_CWApp_Homing'
/** In milliseconds. A machine that has just been sent home may not report it yet. */
const TIME_TO_MOVE = 5000
/** In milliseconds. No machine needs longer, so this also ends the wait for one that can't be read any more. */
const LONGEST = 5 * 60_000

const keep = (homing?: Homing) => setStorage(HOMING, homing)

export function knownHoming() {
  const homing = getStorage<Homing>(HOMING)
  return homing && Date.now() < homing.since + LONGEST ? homing : undefined
}

export function homingOf(deviceNo: string) {
  const homing = knownHoming()
  return homing?.station.factoryDevice.deviceNo === deviceNo ? homing : undefined
}

/** Call this before sending the command: its answer may get lost while the machine already moves. */
export const rememberHoming = (station: MachineStation) =>
  keep({ station, address: topPage()?.address ?? '', since: Date.now() })

export function noteHalt() {
  const homing = knownHoming()
  if (homing) keep({ ...homing, isHalted: true })
}

export const forgetHoming = () => keep()

export async function checkHoming() {
  const asked = knownHoming()
  const points = asked && (await inShortTime(readPoints(asked.station)))
  const stands = !!points && judgeHoming(points) !== 'moving'
  // the driver may have sent the machine home again while it was asked, and the phone's clock may have been put back
  if (stands && Math.abs(Date.now() - (knownHoming()?.since ?? 0)) > TIME_TO_MOVE) forgetHoming()
}
