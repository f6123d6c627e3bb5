/*
 * Reads a station's opening entries, which arrive untyped, into spans of minutes, and uses these
 * both to show the hours and to tell whether a moment lies outside them. readSpan gives undefined
 * for an entry it can't read and spansOf drops it, so one bad entry doesn't spoil the others.
 * Weekdays and times are China's.
 */
import { calendarInChina } from './dates'

export interface OpeningEntry {
  /** Weekdays joined by ",": Monday is 1, Sunday is 7. Without them the entry holds every day. */
  week?: string
  /** HH:MM. An end before the start lies on the next day. */
  startTime: string
  endTime: string
}

interface Span {
  days: number[]
  /**
   * Minutes from midnight of the day on which the span starts: 18:00 to 02:00 is 1080 to 1560.
   */
  start: number
  end: number
}

interface OpeningRow {
  days: string
  times: string[]
}

const DAY = 24 * 60
const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7]
const names = ['', '一', '二', '三', '四', '五', '六', '日']

function minutesOf(time: unknown) {
  const [, hours, minutes] = String(time).match(/^(\d{1,2}):(\d{2})(?::\d{2})?$/) ?? []
  const total = Number(hours) * 60 + Number(minutes)
  // A time that didn't match makes the total NaN, which fails the comparison. 24:00 passes, 24:01
  // doesn't.
  return total <= DAY && Number(minutes) < 60 ? total : undefined
}

function daysOf(week: unknown) {
  if (week === undefined || week === null || week === '') return EVERY_DAY
  const days = String(week)
    .split(',')
    .map(day => (day.trim() === '0' ? 7 : Number(day)))
  // One bad weekday rejects the whole list. Sorted and without duplicates, "2,1,1" and "1,2" share
  // a row in openingRows.
  return days.every(day => EVERY_DAY.includes(day)) ? [...new Set(days)].sort() : undefined
}

function readSpan(entry: unknown): Span | undefined {
  const { week, startTime, endTime } = (entry ?? {}) as Partial<OpeningEntry>
  const [days, start, end] = [daysOf(week), minutesOf(startTime), minutesOf(endTime)]
  if (!days || start === undefined || end === undefined) return undefined
  // Equal times make a full day: 08:00 to 08:00 becomes 480 to 1920.
  return { days, start, end: end <= start ? end + DAY : end }
}

const spansOf = (entries: unknown) =>
  (Array.isArray(entries) ? entries : []).map(readSpan).filter(span => span !== undefined)

const clock = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map(part => String(part).padStart(2, '0')).join(':')

function textOf({ start, end }: Span) {
  if (end - start >= DAY) return '24小时'
  // An end at exactly 1440 still belongs to the same day and reads 24:00.
  return `${clock(start)}-${end > DAY ? `次日${clock(end - DAY)}` : clock(end)}`
}

function nameDays(days: number[]) {
  if (days.length === EVERY_DAY.length) return ''
  const [first = 1] = days
  // A range needs three days or more without a gap; two neighbours are listed one by one.
  const inRow = days.length > 2 && days.every((day, index) => day === first + index)
  if (inRow) return `周${names[first]}至周${names[first + days.length - 1]}`
  return days.map(day => `周${names[day]}`).join('、')
}

export function openingRows(entries: unknown): OpeningRow[] {
  const rows = new Map<string, { days: number[]; spans: Span[] }>()
  for (const span of spansOf(entries)) {
    const { days } = span
    // The joined days are the key. A Map keeps its order of insertion, so rows appear in the order
    // in which their days were first met.
    const spans = rows.get(days.join())?.spans ?? []
    rows.set(days.join(), { days, spans: [...spans, span] })
  }
  return [...rows.values()].map(({ days, spans }) => ({
    days: nameDays(days),
    times: spans.sort((one, other) => one.start - other.start).map(textOf),
  }))
}

/** A station whose hours are missing or unreadable counts as open. */
export function isOutsideHours(entries: unknown, moment = new Date()) {
  const spans = spansOf(entries)
  const now = calendarInChina(moment)
  // getUTCDay gives 0 for Sunday, which is 7 in the entries.
  const day = now.getUTCDay() || 7
  const before = day === 1 ? 7 : day - 1
  const minutes = now.getUTCHours() * 60 + now.getUTCMinutes()
  // Yesterday's spans are tested with a day added: Saturday 01:30 is 90, plus 1440 makes 1530,
  // inside Friday's 1080 to 1560. The end itself is already closed.
  const covers = ({ days, start, end }: Span) =>
    (days.includes(day) && minutes >= start && minutes < end) ||
    (days.includes(before) && minutes + DAY >= start && minutes + DAY < end)
  return spans.length > 0 && !spans.some(covers)
}
