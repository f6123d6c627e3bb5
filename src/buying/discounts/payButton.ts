/** What the button at the foot of an order says and does. */
export interface PayButton<Action extends string = string> {
  text: string
  /** The price before the discounts, where there are any. */
  before?: string
  /** What keeps it from acting. */
  reason?: string
  action?: Action
}
