import type { WashAlarmInfo } from '@/api/machines'

interface ResetTip {
  /** Names of pictures, by the machine's number at its station. */
  alarmPic?: Record<string, string | undefined> | null
  /** Joined by "$". */
  sceneTxt?: string | null
}

function readTip(text?: string): ResetTip {
  try {
    return JSON.parse(text || '{}') ?? {}
  } catch {
    return {}
  }
}

/** Machines up to this number look the same. */
const OLDER = 5

function pictureOf({ alarmPic }: ResetTip, stationNum?: number) {
  if (!stationNum) return undefined
  return stationNum <= OLDER ? alarmPic?.[OLDER] || 'other_5.jpg' : alarmPic?.[stationNum] || 'other_6.jpg'
}

/** What the service says of an alarm, taken apart. */
export function readAlarm({ resetTip, prompt, refundType, grantResetType }: WashAlarmInfo, stationNum?: number) {
  const tip = readTip(resetTip)
  return {
    picture: pictureOf(tip, stationNum),
    causes: (tip.sceneTxt ?? '').split('$').filter(Boolean),
    advice: prompt?.split('$_$')[1],
    refunded: Number(refundType) === 1 && Number(grantResetType) === 0,
  }
}
