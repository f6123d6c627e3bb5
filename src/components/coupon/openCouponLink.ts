import type { Coupon } from '@/api/coupons'
import { pages } from '@/constants/pages'
import { reportAction } from '@/models/reportAction'
import { navigateTo, navigateToWeb, redirectTo } from '@/platform/navigation'

interface CouponLink {
  /** A web address, or any page of the app: that one means the map of the stations that take the coupon. */
  linkAddress?: string
  /** The driver is choosing a coupon for an order: the map then takes the place of the order's page. */
  choosing?: boolean
  onUnline?: () => void
}

export function openCouponLink({ ticketId, isOffline }: Coupon, { linkAddress = '', choosing, onUnline }: CouponLink) {
  if (isOffline) onUnline?.()
  else if (/https?:\/\//.test(linkAddress)) navigateToWeb(linkAddress)
  else if (linkAddress.includes('/pages/')) {
    const map = pages.stations.nearby({ f_ticket_id: ticketId, useType: 1, coupon: true })
    if (choosing) redirectTo(map)
    else navigateTo(map)
  } else if (!linkAddress) return
  reportAction('coupon_click', 'use', { ticketId: ticketId ?? '' })
}
