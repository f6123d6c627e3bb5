import { getDateFormat } from '../../src/utils/dates'

const DAY = 86_400_000

/** In China's time, without a time zone, as the service writes it. */
export const dateText = (moment = Date.now()) => getDateFormat(moment, 'Y-M-D H:I:S')

export const inDays = (days: number) => Date.now() + days * DAY
export const startOfDay = (days: number) => getDateFormat(inDays(days), 'Y-M-D 00:00:00')
export const endOfDay = (days: number) => getDateFormat(inDays(days), 'Y-M-D 23:59:59')

export const daysBetween = (start: number, end: number) => Math.trunc((end - start) / DAY)
