import type { Binding } from '@/utils/records'

export const enum_credit_rating = {
  normal: '1',
  average: '2',
  poor: '3',
  extreme: '4',
  /** Refused service. */
  frozen: '5',
} as const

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

/** 0 or 1; the services send it as a number or as text. */
type Flag = number | string

export interface IUserInfo {
  userId?: number | string
  username?: string
  nickname?: string
  realname?: string
  phone?: string
  factoryId?: number | string
  photo?: string
  wxPhoto?: string
  wxNickname?: string
  autoNo?: string
  birthday?: string
  sex?: enum_sex
  isNew?: Flag
  vipStatus?: Flag
  /** Yuan saved as a member. */
  vipSaveMoney?: number | string
  vipEndTime?: string
  /** A value of `enum_credit_rating`. */
  creditRating?: string
  costFloating?: number
  netcarStatus?: Flag
  /** 1 when the driver has switched the safety reminder off. */
  safetyStatus?: Flag
  /** 1 when the driver has accepted the service agreement. */
  attentionStatus?: Flag
  tipsClick?: Flag
}

export const userInfoKeys: Binding<IUserInfo> = {
  userId: 'f_id',
  username: 'f_username',
  nickname: 'f_nickname',
  realname: 'f_realname',
  phone: 'f_phone',
  factoryId: 'f_factory_id',
  photo: 'f_photo',
  wxPhoto: 'f_wx_photo',
  wxNickname: 'f_wx_nickname',
  autoNo: 'f_auto_no',
  birthday: 'f_birthday',
  sex: 'f_sex',
  isNew: 'f_is_new',
  vipStatus: 'f_vip_status',
  vipSaveMoney: 'f_vip_save_money',
  vipEndTime: 'f_vip_end_time',
  creditRating: 'f_quality_rating',
  costFloating: 'f_cost_floating',
  netcarStatus: 'f_netcar_status',
  safetyStatus: 'f_safety_status',
  attentionStatus: 'f_attention_status',
  tipsClick: 'f_tips_click',
}

/** The record while nobody is signed in. */
export const userInfo: IUserInfo = {
  username: '',
  nickname: '',
  realname: '',
  phone: '',
  birthday: '',
  isNew: '0',
  vipStatus: '0',
  creditRating: enum_credit_rating.normal,
  costFloating: 0,
  netcarStatus: '0',
  safetyStatus: '0',
  attentionStatus: '0',
  tipsClick: '0',
}
