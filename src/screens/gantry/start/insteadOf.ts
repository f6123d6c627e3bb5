/*
 * Picks the page that replaces the start screen. `closedPage` decides in most branches. The web
 * page with coupons needs a station that is neither paused nor resting, sells in Alipay only and
 * is in its night mode.
 */
import { settings } from '@/constants/settings'
import { closedPage } from '@/machine/arrival/closedPage'
import type { StationOfMachine } from '@/models/machineStation'
import { pageAddress } from '@/utils/query'
import { sellsInAlipayOnly } from '../shared/alipayOnly'

const PAUSED = 2050

/** At night, some stations only take coupons that another company sells. */
const isNight = ({ factoryParameterVO: parameters }: StationOfMachine) =>
  parameters?.dayNightMode === 1 && parameters.dayNightModeValue === 1

export function insteadOf(station: StationOfMachine) {
  const isPaused = station.factoryDevice.status === PAUSED || station.rest
  if (isPaused || !sellsInAlipayOnly(station) || !isNight(station)) return closedPage(station)
  return pageAddress(`${settings.webOrigin}/autowash/coupon/tmallCar.html`, { factoryId: station.id })
}
