import { asSent, json, maybe, number, record, type Sent, text } from './readers'
import type { Id, Numeric } from './records'

export interface OrderItem {
  skuId: Id
  /** Minutes at an in-bay machine, otherwise 1. */
  count: Numeric
  stationNum?: number | ''
  modeId?: Id
  a0Price?: Numeric
  carWashUnitTime?: Numeric
  carType?: Numeric
  /** Only for additional time: minutes, and their price in fen. */
  delayDuration?: Numeric
  delayAmount?: string
}

const item = record({
  skuId: maybe(text),
  count: number,
  stationNum: number,
  modeId: asSent<Id | undefined>,
  a0Price: asSent<Numeric | undefined>,
  carWashUnitTime: number,
})
const firstItem = json((items: Sent<typeof item>[]) => item(items[0] ?? {}))

/** The service sends `OrderItem`s as JSON text; orders only have one. */
export const orderContent = (sent?: string | null) => (sent ? firstItem(sent) : undefined)
