const WEEKDAYS = '日一二三四五六'
const AHEAD = 8 * 3_600_000
const WITHOUT_ZONE = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[T ]+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/

/** A date without a time zone means China's time, wherever the phone is. */
export function chinaTime(moment?: number | string | null) {
  const text = String(moment ?? '').trim()
  const [found, ...parts] = text.match(WITHOUT_ZONE) ?? []
  if (!found) return text && Number.isFinite(Number(text)) ? Number(text) : Date.parse(text)
  const [year, month, day, hour, minute, second] = parts.map(part => (part ?? '').padStart(2, '0'))
  return Date.parse(`${year}-${month}-${day}T${hour}:${minute}:${second}+08:00`)
}

/** The result's UTC fields hold the date and time in China. */
export const calendarInChina = (moment: Date | number = Date.now()) => new Date(Number(moment) + AHEAD)

export const hourInChina = (moment?: number) => calendarInChina(moment).getUTCHours()

/** Y year, M month, D day, H hour, I minute, S second, W weekday, Q quarter. The date 0 or '' means now. */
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

export function generateTimeStrings() {
  const now = hourInChina()
  return Array.from({ length: 24 }, (_, hours) => `${String((now + hours) % 24).padStart(2, '0')}:00`)
}

export const convertToTimestamp = (date?: string | null) => chinaTime(date) || 0

/** The service writes the same time of day as 930, "1800" or "18:00". */
export function simpleTimeToTime(time?: number | string | null) {
  if (time == null || time === '') return getDateFormat(0, 'H:I')
  return String(time).replace(':', '').padStart(4, '0').replace(/..$/, ':$&')
}
