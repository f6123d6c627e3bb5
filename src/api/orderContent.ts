import { asSent, json, maybe, number, record, type Sent, text } from './readers'
import type { Id, Numeric } from './records'

/** What a new order asks for. */
export interface OrderItem {
  skuId: Id
  /** Minutes at an in-bay machine, otherwise 1. */
  count: Numeric
  stationNum?: number | ''
  modeId?: Id
  a0Price?: Numeric
  carWashUnitTime?: Numeric
  carType?: Numeric
  /** Minutes of an extension, and its price in fen. */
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

/** What the order is for, from the JSON text of `OrderItem`s. Nothing is in what can't be read. */
export const orderContent = (sent?: string | null) => (sent ? firstItem(sent) : undefined)
