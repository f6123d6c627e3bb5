/*
 * Tells whether a service is open now and words its hours for display. The last setting that is of
 * the right type, in use and has both ends decides; without one the result is closed and empty. A
 * span's length only serves to spot a service that is open all day.
 */
import { getDateFormat } from './dates'

interface DeviceSetting {
  type?: number
  status?: number
  /** Start, as HH:MM. */
  param1?: string
  /** End, as HH:MM. */
  param2?: string
}

const HOURS = 4
const IN_USE = 0

const minutesOf = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return hours * 60 + minutes
}

export function calculateTimeDifference(span: string | undefined) {
  if (!span?.includes('-') || !span.includes(':')) return ''
  const [start = 0, end = 0] = span.split('-').map(minutesOf)
  // An end before the start lies on the next day: 22:00-06:00 gives 360 + 1440 - 1320 = 480
  // minutes, "08:00".
  const length = end < start ? end + 24 * 60 - start : end - start
  return [Math.floor(length / 60), length % 60].map(part => String(part).padStart(2, '0')).join(':')
}

export function generateDry(settings: DeviceSetting[] = []) {
  const hours = settings.findLast(({ type, status, param1, param2 }) =>
    Boolean(type === HOURS && status === IN_USE && param1 && param2),
  )
  if (!hours) return { times: '', isRange: false, timesDesc: '' }

  const { param1: start = '', param2: end = '' } = hours
  const times = `${start}-${end}`
  if (['23:59', '00:00'].includes(calculateTimeDifference(times))) return { times, isRange: true, timesDesc: '全天' }

  const now = getDateFormat(0, 'H:I')
  // Times are compared as text, which orders them correctly only while hours and minutes have two
  // digits.
  return start > end
    ? { times, isRange: now >= start || now <= end, timesDesc: `${start}-次日${end}` }
    : { times, isRange: now >= start && now <= end, timesDesc: times }
}
