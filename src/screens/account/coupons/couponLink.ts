import type { Coupon } from '@/api/coupons'
import { pages } from '@/constants/pages'
import { enum_ticket_screen } from '@/constants/products'
import { settings } from '@/constants/settings'
import { pageAddress } from '@/utils/query'

/** Drivers who come from the fuel company's app use their coupons on a page of that company. */
export function linkOf({ screenType, stationIds }: Pick<Coupon, 'screenType' | 'stationIds'>, source?: string) {
  if (source !== 'shell') return pages.main({ index: 0 })
  const factoryId = (screenType === enum_ticket_screen.someStations && stationIds[0]) || 0
  return pageAddress(`${settings.webOrigin}/shell/index.html`, { factoryId })
}
