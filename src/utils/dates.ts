const WEEKDAYS = '日一二三四五六'
const AHEAD = 8 * 3_600_000
const WITHOUT_ZONE = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[T ]+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/

/**
 * Milliseconds of a moment that the service sends: a date text without a zone means China's time, wherever the phone is.
 * Numbers and digits are milliseconds already; NaN when there is none.
 */
export function chinaTime(moment?: number | string | null) {
  const text = String(moment ?? '').trim()
  const [found, ...parts] = text.match(WITHOUT_ZONE) ?? []
  if (!found) return text && Number.isFinite(Number(text)) ? Number(text) : Date.parse(text)
  const [year, month, day, hour, minute, second] = parts.map(part => (part ?? '').padStart(2, '0'))
  return Date.parse(`${year}-${month}-${day}T${hour}:${minute}:${second}+08:00`)
}

/** What calendar and clock show in China at a moment, in the UTC fields of the result. */
export const calendarInChina = (moment: Date | number = Date.now()) => new Date(Number(moment) + AHEAD)

export const hourInChina = (moment?: number) => calendarInChina(moment).getUTCHours()

/**
 * Writes a date by a template: Y year, M month, D day, H hour, I minute, S second, W weekday, Q quarter.
 * It is China's time. 0 and the empty text stand for now; what is no date gives no text.
 */
export function getDateFormat(date: Date | number | string | undefined, template: string, withoutZeros = false) {
  const given = typeof date === 'string' ? chinaTime(date) : Number(date ?? Number.NaN)
  const moment = calendarInChina(date === 0 || date === '' ? Date.now() : given)
  if (Number.isNaN(moment.getTime())) return ''
  const pad = (value: number) => String(value).padStart(withoutZeros ? 1 : 2, '0')
  const values: Record<string, string> = {
    Y: String(moment.getUTCFullYear()),
    M: pad(moment.getUTCMonth() + 1),
    D: pad(moment.getUTCDate()),
    H: pad(moment.getUTCHours()),
    I: pad(moment.getUTCMinutes()),
    S: pad(moment.getUTCSeconds()),
    W: WEEKDAYS[moment.getUTCDay()] ?? '',
    Q: String(Math.floor(moment.getUTCMonth() / 3) + 1),
  }
  return template.replace(/[YMDHISWQ]/g, letter => values[letter] ?? letter)
}

/** The present hour and the 23 after it, as HH:00. */
export function generateTimeStrings() {
  const now = hourInChina()
  return Array.from({ length: 24 }, (_, hours) => `${String((now + hours) % 24).padStart(2, '0')}:00`)
}

/** 0 for a date that is missing or can't be read. */
export const convertToTimestamp = (date?: string | null) => chinaTime(date) || 0

/** An hour of the day that comes as 930, "1800" or "18:00", as 09:30; the present one without it. */
export function simpleTimeToTime(time?: number | string | null) {
  if (time == null || time === '') return getDateFormat(0, 'H:I')
  return String(time).replace(':', '').padStart(4, '0').replace(/..$/, ':$&')
}
