/** What the button at the foot of an order says and does. */
export interface PayButton<Action extends string = string> {
  text: string
  /** What keeps it from acting. */
  reason?: string
  action?: Action
}
