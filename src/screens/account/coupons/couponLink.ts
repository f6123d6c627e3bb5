import type { ITicket } from '@/api/coupons'
import { settings } from '@/constants/settings'
import { pageAddress } from '@/platform/navigation'

const ONE_STATION = 13
const blanks = ['', 'null', 'undefined']

/** Where a coupon is used; for drivers who come from the fuel company, its own page for the coupon's station. */
export function linkOf({ f_screen_type, f_screen_param1 }: ITicket, source?: string) {
  if (source !== 'shell') return '/pages/index/index?index=0'
  const stations = Number(f_screen_type) === ONE_STATION ? String(f_screen_param1 ?? '').split(',') : []
  const factoryId = stations.find(id => !blanks.includes(id)) ?? 0
  return pageAddress(`${settings.webOrigin}/shell/index.html`, { factoryId })
}
