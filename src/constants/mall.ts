/**
 * Fixes the codes by which mall products, orders, payments and club benefits are told apart. Up to
 * `enum_order_source`, each `as const` object has a type of the same name: the object gives the
 * values at run time, the type their union for the compiler, and one import brings both. The
 * tables after it have no such type.
 */
export const enum_product_type = {
  give: 1,
  swap: 2,
  exchange: 3,
  draw: 4,
  equity: 9,
  monthly: 10,
} as const
/**
 * Gives the union of the table's values, 1 | 2 | 3 | 4 | 9 | 10. Without `as const` it would widen
 * to `number`.
 */
export type enum_product_type = (typeof enum_product_type)[keyof typeof enum_product_type]

export const enum_shelf = {
  rights: 4,
  monthlyCards: 6,
  washesForPoints: 7,
  club: 8,
} as const
export type enum_shelf = (typeof enum_shelf)[keyof typeof enum_shelf]

export const enum_right_list = { unlimitedWashes: '1', selfServiceWashes: '2' } as const
export type enum_right_list = (typeof enum_right_list)[keyof typeof enum_right_list]

/**
 * `off` is 0, so a truthiness test can't tell it from a missing status.
 */
export const enum_product_status = { off: 0, on: 1 } as const
export type enum_product_status = (typeof enum_product_status)[keyof typeof enum_product_status]

/** An order of products has a status from this table or from `enum_mall_order_status`. */
export const enum_order_status = {
  create: 10,
  refunded: 15,
  waitRefund: 25,
  paid: 50,
  received: 60,
  receiveFailed: 70,
} as const
export type enum_order_status = (typeof enum_order_status)[keyof typeof enum_order_status]

/**
 * Repeats the states of `enum_order_status` under other numbers, and the two tables share none.
 * Their order differs too: a refunded order lies below a paid one there (15 < 50) but above it
 * here (4000 > 2000), so a comparison by size can't serve both.
 */
export const enum_mall_order_status = {
  create: 1000,
  paid: 2000,
  waitRefund: 3000,
  refunded: 4000,
  received: 5000,
  receiveFailed: 7000,
} as const
export type enum_mall_order_status = (typeof enum_mall_order_status)[keyof typeof enum_mall_order_status]

export const enum_order_source = {
  wx_web: 1,
  app: 2,
  wx_mini: 3,
  zfb_web: 4,
  gz_app: 5,
  hcz: 6,
  zfb_mini: 7,
  gateway: 8,
  xkz_zfb_mini: 9,
  cez_app: 11,
  cxy_mini: 12,
} as const
export type enum_order_source = (typeof enum_order_source)[keyof typeof enum_order_source]

/** Only the club's older records have these; orders have `enum_pay_type_new`. */
export const enum_pay_type = {
  inside: 4,
  balance: 5,
  point: 6,
  coupon: 8,
  zfb_app: 10,
  zfb_web_mobile: 11,
  zfb_web_PC: 12,
  wx_app: 20,
  wx_js: 21,
  wx_native: 22,
  wx_h5: 23,
  wx_mini: 24,
  third: 50,
} as const

export const enum_benefits_active = { can: 1, not: 2, wait: 3, jump: 4 } as const

export const enum_benefits_type = { quarter: 5, birthday: 6, normal: 7, new: 8 } as const

export const enum_banner_positionId = { wash: 1, vip: 2, main: 3, mall: 4 } as const

export const enum_flow_type = { income: 1, expend: 2 } as const

export const enum_vip_color = { baiYin: '#666', huangJin: '#CD9630', boJin: '#3E68CE', heiJin: '#715B44' } as const
