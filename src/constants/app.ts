/**
 * Collects the app's fixed codes for logins, messages, push types, pages and ticket platforms.
 * Many are as const objects paired with a type of the same name, the union of the object's values,
 * so one import serves as both value and type.
 */
export const LOGIN_TYPE = {
  LOGIN_WASH: 1,
  LOGIN_RECHARGE: 2,
  LOGIN_BUY_YEARCARD: 3,
  LOGIN_ALIPAY_TICKET: 4,
  LOGIN_APPOINTMENT_TICKET: 5,
  LOGIN_DecryptThirdUserInfo: 6,
  PAY_CHINAUMSPAYSUCCESS: 7,
  LOGIN_SEND_COUPON_MODEL: 8,
} as const
export type LOGIN_TYPE = (typeof LOGIN_TYPE)[keyof typeof LOGIN_TYPE]

/**
 * Keys and values differ in more than case, as USER_LOGOUT is 'logout'; what gets compared is the
 * value.
 */
export const enum_message_type = {
  DEFAULT: 'default',
  BACK_PAGE: 'backPage',
  MAP: 'map',
  A0: 'a0',
  HOME: 'home',
  USER_LOGOUT: 'logout',
  USER_RELOAD: 'reload',
  USER_SHARE: 'share',
  MY_COUPONS: 'myCoupons',
  CAR_INFO: 'carInfo',
  OPEN_LOCATION: 'openLocation',
  RELOAD_ZAZIV_USERCODE: 'reloadZAZIVUserCode',
  CALL_PHONE: 'callPhone',
  CHINAUMS_PAY_SUCCESS: 'chinaumsPaySuccess',
  CHECK_NOTIFICATIONS_PERMISSION: 'checkNotificationsPermission',
  REQUEST_NOTIFICATIONS_PERMISSION: 'requestNotificationsPermission',
  NOTIFICATIONS_PERMISSION_MODAL: 'notificationsPermissionModal',
} as const
export type enum_message_type = (typeof enum_message_type)[keyof typeof enum_message_type]

/** A push notification keeps the address that a tap opens in one of these fields, depending on its `msgType`. */
export const msgTypeEnum: Record<number, string | undefined> = {
  0: 'pushSimpleRequest',
  1: 'templateRequest',
  2: 'pushBroadcastRequest',
  3: 'pushMultipleRequest',
}

export const MAP_CENTER_LATLNG = { lat: 30.245853, lng: 120.209947 } as const

export const GLOBAL_BUSINESS = {
  /** A paid order may start its wash within this many minutes after it was created. */
  ORDER_RRSTART_TIME: 8,
  GET_VIP_POINT_BY_OIL_OR_THIRD: 7,
} as const

export const COMPFROM = {
  APPOINTMENT: 'appointment',
  AUTOWASH: 'autowash',
  STARTUP_FAIL: 'startUpFail',
} as const
export type COMPFROM = (typeof COMPFROM)[keyof typeof COMPFROM]

/**
 * NO_DATA is 0 and therefore falsy, so a plain truth test can't tell it from a missing status.
 */
export const PAGE_LOADING_STATUS = { NO_DATA: 0, LOAD_MODE: 1, LOADING: 2, NO_MORE: 3 } as const
export type PAGE_LOADING_STATUS = (typeof PAGE_LOADING_STATUS)[keyof typeof PAGE_LOADING_STATUS]

export const enum_position = { HOME: 1, MY_CENTER: 2, MAP: 3, MY_COUPON: 4 } as const
export type enum_position = (typeof enum_position)[keyof typeof enum_position]

/**
 * The numbers are also the keys of ticketBtnPlatformName and the values of ticketClient, so a new
 * platform has to be added there too.
 */
export const TICKET_PLATFORM = { APP: 1, WX: 2, ZFB: 3, ABC: 115 } as const
export type TICKET_PLATFORM = (typeof TICKET_PLATFORM)[keyof typeof TICKET_PLATFORM]

/**
 * Looked up by number: 2 gives '微信'.
 */
export const ticketBtnPlatformName = {
  [TICKET_PLATFORM.APP]: 'APP',
  [TICKET_PLATFORM.WX]: '微信',
  [TICKET_PLATFORM.ZFB]: '支付宝',
  [TICKET_PLATFORM.ABC]: '农行APP',
} as const

/**
 * Both rn and app lead to 1, so the number alone doesn't lead back to one client.
 */
export const ticketClient = {
  rn: TICKET_PLATFORM.APP,
  app: TICKET_PLATFORM.APP,
  wx: TICKET_PLATFORM.WX,
  zfb: TICKET_PLATFORM.ZFB,
  abc: TICKET_PLATFORM.ABC,
} as const
