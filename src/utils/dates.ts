const WEEKDAYS = '日一二三四五六'

function readDate(date?: Date | number | string) {
  if (date === 0 || date === '') return new Date()
  // with hyphens, a day without a time would be read as UTC
  return new Date(typeof date === 'string' ? date.replaceAll('-', '/') : (date ?? Number.NaN))
}

/**
 * Writes a date by a template: Y year, M month, D day, H hour, I minute, S second, W weekday, Q quarter.
 * 0 and the empty text stand for now; what is no date gives no text.
 */
export function getDateFormat(date: Date | number | string | undefined, template: string, withoutZeros = false) {
  const moment = readDate(date)
  if (Number.isNaN(moment.getTime())) return ''
  const pad = (value: number) => String(value).padStart(withoutZeros ? 1 : 2, '0')
  const values: Record<string, string> = {
    Y: String(moment.getFullYear()),
    M: pad(moment.getMonth() + 1),
    D: pad(moment.getDate()),
    H: pad(moment.getHours()),
    I: pad(moment.getMinutes()),
    S: pad(moment.getSeconds()),
    W: WEEKDAYS[moment.getDay()] ?? '',
    Q: String(Math.floor(moment.getMonth() / 3) + 1),
  }
  return template.replace(/[YMDHISWQ]/g, letter => values[letter] ?? letter)
}

/** The present hour and the 23 after it, as HH:00. */
export function generateTimeStrings() {
  const now = new Date().getHours()
  return Array.from({ length: 24 }, (_, hours) => `${String((now + hours) % 24).padStart(2, '0')}:00`)
}

/** Milliseconds of a moment that comes as a number, as digits or as a local date; NaN when there is none. */
export function readMoment(moment?: number | string | null) {
  const text = String(moment)
  return Number(moment) || Date.parse(text.includes('T') ? text : text.replaceAll('-', '/'))
}

/** 0 for a date that is missing or can't be read. */
export const convertToTimestamp = (date?: string | null) => readMoment(date) || 0

/** An hour of the day that comes as 930, "1800" or "18:00", as 09:30; the present one without it. */
export function simpleTimeToTime(time?: number | string | null) {
  if (time == null || time === '') return getDateFormat(0, 'H:I')
  return String(time).replace(':', '').padStart(4, '0').replace(/..$/, ':$&')
}
