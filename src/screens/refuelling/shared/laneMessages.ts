import type { DeviceMessage } from '@/api/refuelling'

type LaneMessage = { type: 'data'; key: string; value: unknown } | (DeviceMessage & { type: 'msg' })

/** What a lane sends: one of its values that has changed, or a word of its devices. Nothing for anything else. */
export function readLaneMessage(text: string): LaneMessage | undefined {
  try {
    const message = JSON.parse(text)
    return message?.type === 'data' || message?.type === 'msg' ? message : undefined
  } catch {
    return undefined
  }
}
