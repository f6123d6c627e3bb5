const MONTH = 30
const LONGEST = 6

/** The service sends -1 when it doesn't know the day of the maintenance. */
export function sinceMaintenance(days?: number) {
  if (!days || days === -1) return ''
  if (days > 0 && days <= MONTH) return `${days}天前`
  return days > 0 && days <= MONTH * LONGEST ? `${Math.floor(days / MONTH)}个月前` : `${LONGEST}个月前`
}
