/**
 * 850 gives "距你850m | ", 1500 gives "距你1.5km | ", and 0 or undefined gives nothing.
 */
export function distancePrefix(metres?: number) {
  if (!metres) return ''
  return `距你${metres > 1000 ? `${(metres / 1000).toFixed(1)}km` : `${metres}m`} | `
}
