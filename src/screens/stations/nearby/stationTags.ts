/*
 * Chooses two tags for a station: defaults by parking type, replaced by its own texts.
 */
import type { StationIntroduction } from '@/api/stationRecords'

const UNLIMITED = 2
const unlimitedParking = ['不限时长', '文明排队']
const freeHalfHour = ['半小时免费停车', '出入无忧']

export function stationTags(description: StationIntroduction['appFactoryDescVO']) {
  if (!description) return unlimitedParking
  const usual = description.locationType === UNLIMITED ? unlimitedParking : freeHalfHour
  const own = description.outerDescText ? description.outerDescText.split('+') : []
  // "+A+B" splits into "", "A" and "B": the empty part removes the first default, A replaces the
  // second, B is dropped.
  return usual.map((text, index) => own[index] ?? text).filter(Boolean)
}
