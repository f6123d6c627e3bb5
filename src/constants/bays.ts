/**
 * Holds the codes for bays, their orders, rented time and wallets. They are strings, so a strict
 * comparison with a number fails: open is '2', not 2.
 */
export const BayOperation = { opensSoon: '1', open: '2', maintained: '3', closed: '4' } as const
export type BayOperation = (typeof BayOperation)[keyof typeof BayOperation]

export const BayOrderState = { unpaid: '1', serving: '2', stopped: '3', done: '4', cancelled: '5' } as const
export type BayOrderState = (typeof BayOrderState)[keyof typeof BayOrderState]

export const RentedTime = { firstPeriod: '1', extension: '2' } as const
export type RentedTime = (typeof RentedTime)[keyof typeof RentedTime]

export const BayWallet = { alipay: '1', wechat: '2' } as const
export type BayWallet = (typeof BayWallet)[keyof typeof BayWallet]
