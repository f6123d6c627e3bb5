import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { machineFboxStatusAPI } from '@/api/machines'
import { topPage } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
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

export type HomingStage = ReturnType<typeof judgeHoming>

export const isBayEmpty = ({ stopAData, stopBData, carBodyData, carWheelData }: Points) =>
  [stopAData, stopBData, carBodyData, carWheelData].every(seen => seen === 0)

/** A command that sends a machine home. */
interface Homing {
  station: MachineStation
  address: string
  since: number
  /** The driver has sent the stop command; only the machine's points show whether it worked. */
  isHalted?: boolean
  /** By the service. The machine may move all the same. */
  isRefused?: boolean
  /** The machine's points have said so since the command was sent. */
  hasMoved?: boolean
}

const HOMING = 'Q_CWApp_Homing'
/** In milliseconds. A machine that has just been sent home may not report it yet. */
const TIME_TO_MOVE = 5000
/** In milliseconds. No machine needs longer, so this also ends the wait for one that can't be read any more. */
const LONGEST = 5 * 60_000

const keep = (homings: Homing[]) => setStorage(HOMING, homings)

/** The newest one is the last. */
export const knownHomings = () =>
  // an earlier version of the app stored one without a list
  [getStorage<Homing | Homing[]>(HOMING) ?? []].flat().filter(({ since }) => Date.now() < since + LONGEST)

const isFor =
  (deviceNo: string) =>
  ({ station }: Homing) =>
    station.factoryDevice.deviceNo === deviceNo

export const lastHoming = (homings: Homing[]) => homings.findLast(({ isRefused, hasMoved }) => !isRefused || hasMoved)

export const homingOf = (deviceNo: string) => lastHoming(knownHomings().filter(isFor(deviceNo)))

/** Call this before sending the command: its answer may get lost while the machine already moves. */
export function rememberHoming(station: MachineStation) {
  const homing: Homing = { station, address: topPage()?.address ?? '', since: Date.now() }
  keep([...knownHomings(), homing])
  return homing
}

const note = (news: Partial<Homing>, concerns: (homing: Homing) => boolean) =>
  keep(knownHomings().map(homing => (concerns(homing) ? { ...homing, ...news } : homing)))

export const noteRefusal = (refused: Homing) => note({ isRefused: true }, ({ since }) => since === refused.since)

export const noteHalt = (deviceNo: string) => note({ isHalted: true }, isFor(deviceNo))

/**
 * Undefined if the machine's state isn't known now. If it stands still, the app forgets its commands that are older than
 * `timeToMove` milliseconds.
 */
export async function readHoming(station: MachineStation, timeToMove = Number.POSITIVE_INFINITY) {
  const isOwn = isFor(station.factoryDevice.deviceNo)
  const asked = Date.now()
  // chosen before the machine is asked, because the driver may send it home again until it answers
  const due = knownHomings()
    .filter(isOwn)
    .map(({ since }) => since)
    // the phone's clock may have been put back
    .filter(since => Math.abs(asked - since) > timeToMove)
  const points = await readPoints(station)
  const stage = points && judgeHoming(points)
  if (stage === 'moving') note({ hasMoved: true }, isOwn)
  else if (stage) keep(knownHomings().filter(({ since }) => !due.includes(since)))
  return stage
}

export function checkHomings() {
  const stations = new Map(knownHomings().map(({ station }) => [station.factoryDevice.deviceNo, station]))
  return Promise.allSettled([...stations.values()].map(station => readHoming(station, TIME_TO_MOVE)))
}
