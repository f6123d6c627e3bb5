import type { ITicket } from '@/api/coupons'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { pageAddress } from '@/utils/query'

const ONE_STATION = 13
const blanks = ['', 'null', 'undefined']

/** Where a coupon is used; for drivers who come from the fuel company, its own page for the coupon's station. */
export function linkOf({ f_screen_type, f_screen_param1 }: ITicket, source?: string) {
  if (source !== 'shell') return pages.main({ index: 0 })
  const stations = Number(f_screen_type) === ONE_STATION ? String(f_screen_param1 ?? '').split(',') : []
  const factoryId = stations.find(id => !blanks.includes(id)) ?? 0
  return pageAddress(`${settings.webOrigin}/shell/index.html`, { factoryId })
}
