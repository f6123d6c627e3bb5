/**
 * Turns distances and durations, which may come as numbers, numeric text or nothing, into display
 * text. Each formatter converts through toNumber first, where null and undefined become NaN, and
 * answers "-" when the result isn't finite.
 */
type Quantity = number | string | null | undefined

const toNumber = (value: Quantity) => Number(value ?? Number.NaN)

export function formatDistance(metres: Quantity) {
  const distance = toNumber(metres)
  if (!Number.isFinite(distance)) return '-'
  return distance < 1000 ? `${Math.round(distance)}m` : `${(distance / 1000).toFixed(1)}km`
}

export function formatDistanceTime(seconds: Quantity) {
  // Rounds before the split into hours, so 7199 s become 120 minutes and not 1 hour 60. Anything
  // shorter than a minute reads as 1.
  const minutes = Math.max(1, Math.round(toNumber(seconds) / 60))
  if (!Number.isFinite(minutes)) return '-'
  return minutes < 60 ? `${minutes}分钟` : `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`
}

export function formatClock(seconds: Quantity) {
  const left = Math.floor(toNumber(seconds))
  if (!Number.isFinite(left)) return '-'
  // 3725 gives 1.03, 2.08 and 5, floored to 01:02:05. Hours don't wrap at 24.
  return [left / 3600, (left / 60) % 60, left % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')
}

export function formatCountDown(seconds: Quantity) {
  const left = Math.floor(toNumber(seconds))
  if (!Number.isFinite(left)) return '-'
  return [Math.floor(left / 60), left % 60].map(part => String(part).padStart(2, '0')).join(':')
}
