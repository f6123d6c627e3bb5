/**
 * Gives the values by which a driver's credit rating, kind of membership and sex are told apart.
 */
export const enum_credit_rating = {
  normal: '1',
  average: '2',
  poor: '3',
  extreme: '4',
  /** The driver gets no service. */
  frozen: '5',
} as const
export type enum_credit_rating = (typeof enum_credit_rating)[keyof typeof enum_credit_rating]

/**
 * The values are the Chinese texts themselves, so rewording one also changes what it matches.
 */
export const enum_role_type = {
  normal: '普通会员',
  netCar: '认证出租车',
  doctor: '认证医护人员',
  netCarSign: '认证网约车',
  special: '特权会员',
} as const
export type enum_role_type = (typeof enum_role_type)[keyof typeof enum_role_type]

export const enum_sex = { man: 1, woman: 2 } as const
export type enum_sex = (typeof enum_sex)[keyof typeof enum_sex]
