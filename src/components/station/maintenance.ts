import type { Numeric } from '@/api/records'

const MONTH = 30
const LONGEST = 6

/** How long ago a station was maintained; nothing where nobody knows. */
export function sinceMaintenance(days?: Numeric | null) {
  const known = Number(days)
  if (!known) return ''
  if (known > 0 && known <= MONTH) return `${known}天前`
  return known > 0 && known <= MONTH * LONGEST ? `${Math.floor(known / MONTH)}个月前` : `${LONGEST}个月前`
}
