import type { WashAlarmInfo } from '@/api/machines'

/** Machines up to this number look the same. */
const OLDER = 5

function pictureOf({ alarmPic }: WashAlarmInfo['resetTip'], stationNum?: number) {
  if (!stationNum) return undefined
  return stationNum <= OLDER ? alarmPic?.[OLDER] || 'other_5.jpg' : alarmPic?.[stationNum] || 'other_6.jpg'
}

/** What the service says of an alarm, taken apart. */
export function readAlarm({ resetTip, prompt, refundType, grantResetType }: WashAlarmInfo, stationNum?: number) {
  return {
    picture: pictureOf(resetTip, stationNum),
    causes: resetTip.sceneTxt.split('$').filter(Boolean),
    advice: prompt.split('$_$')[1],
    refunded: refundType === 1 && grantResetType === 0,
  }
}
