/** A combination of modes joins their codes by commas, in ascending order. */
export const enum_wash_model = {
  MODEL_DEFAULT: '',
  /** On an order the normal wash, on a coupon every mode. */
  MODEL_NORMAL: 'XN000138',
  MODEL_FAST: 'XN000200',
  MODEL_REGULAR: 'XN000201',
  MODEL_BETTER: 'XN000202',
  MODEL_FAST_REGULAR: 'XN000200,XN000201',
  MODEL_FAST_BETTER: 'XN000200,XN000202',
  MODEL_REGULAR_BETTER: 'XN000201,XN000202',
  MODEL_FAST_REGULAR_BETTER: 'XN000200,XN000201,XN000202',
  MODEL_A0SELF: 'XN000500',
} as const
/**
 * Admits a combination only as the table spells it: 'XN000200,XN000201' compiles, the same codes
 * the other way round don't.
 */
export type enum_wash_model = (typeof enum_wash_model)[keyof typeof enum_wash_model]

/**
 * These numbers don't follow the order of the mode codes: regular has 329 and fast 330, though
 * fast has the lower mode code. One can't be computed from the other.
 */
export const enum_wash_sku = {
  SKU_BETTER: '333',
  SKU_REGULAR: '329',
  SKU_FAST: '330',
  SKU_A0SELF: '505',
} as const
export type enum_wash_sku = (typeof enum_wash_sku)[keyof typeof enum_wash_sku]

export const enum_wash_channel = {
  COMMON: 0,
  APP: 1,
  WECHAT: 2,
  ALIPAY: 3,
  H5: 4,
  ABC: 115,
} as const
export type enum_wash_channel = (typeof enum_wash_channel)[keyof typeof enum_wash_channel]

export const enum_ticket_screen = { someStations: 13 } as const
export type enum_ticket_screen = (typeof enum_ticket_screen)[keyof typeof enum_ticket_screen]

/**
 * `unused` is 0, so compare with the table: a truthiness test would treat an unused ticket like
 * one without a status.
 */
export const enum_ticket_status = { unused: 0, used: 1, invalid: 2, expired: 3 } as const
export type enum_ticket_status = (typeof enum_ticket_status)[keyof typeof enum_ticket_status]
