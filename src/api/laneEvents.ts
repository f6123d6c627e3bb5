import type { CoverHours } from '@/constants/refuelling'
import { ownValue } from '@/utils/ownValue'
import { asSent, json, number, record, text, textCode } from './readers'
import {
  type DeviceMessage,
  deviceMessage,
  type IRefuelStation,
  laneState,
  type PumpReading,
  pumpReading,
} from './refuelling'

const laneEvent = record({ type: text, key: text, value: asSent<unknown> })

const ON = '1'
const coverHours = textCode<CoverHours>()

interface LaneEvent {
  lane?: Partial<Pick<IRefuelStation, keyof typeof laneState | 'semiAutomaticSwitch'>>
  progress?: number
  pump?: PumpReading
  isCardDone?: boolean
  message?: DeviceMessage
}

const laneNews: Record<string, (value: never) => LaneEvent> = {
  ...Object.fromEntries(
    Object.entries(laneState).map(([key, read]) => [key, (value: never) => ({ lane: { [key]: read(value) } })]),
  ),
  semiAutomaticStatus: value => ({ lane: { semiAutomaticSwitch: coverHours(value) } }),
  oilCardStatus: value => ({ isCardDone: text(value) === ON }),
  progress: value => ({ progress: number(value) }),
  realtimeOilData: value => ({ pump: json(pumpReading)(value) }),
}

export function readLaneEvent(message: string): LaneEvent {
  const { type, key, value } = json(laneEvent)(message)
  if (type === 'msg') return { message: json(deviceMessage)(message) }
  return (type === 'data' && ownValue(laneNews, key)?.(value as never)) || {}
}
