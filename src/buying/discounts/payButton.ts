export interface PayButton<Action extends string = string> {
  text: string
  before?: string
  /** Why the driver can't go on yet. */
  reason?: string
  action?: Action
}
