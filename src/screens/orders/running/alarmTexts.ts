import type { WashAlarmInfo } from '@/api/machines'

/** All machines with a station number up to this one look the same, so they share a picture. */
const OLDER = 5

function pictureOf({ alarmPic }: WashAlarmInfo['resetTip'], stationNum?: number) {
  if (!stationNum) return undefined
  return stationNum <= OLDER ? alarmPic?.[OLDER] || 'other_5.jpg' : alarmPic?.[stationNum] || 'other_6.jpg'
}

export function readAlarm({ resetTip, prompt, refundType, grantResetType }: WashAlarmInfo, stationNum?: number) {
  return {
    picture: pictureOf(resetTip, stationNum),
    causes: resetTip.sceneTxt.split('$').filter(Boolean),
    advice: prompt.split('$_$')[1],
    refunded: refundType === 1 && grantResetType === 0,
  }
}
