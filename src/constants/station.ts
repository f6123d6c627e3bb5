export const enum_status = { notOpen: 1000, opening: 2000, closed: 3000 } as const
export type enum_status = (typeof enum_status)[keyof typeof enum_status]

export const enum_work_status = {
  opening: 0,
  /** Under maintenance. */
  defend: 3,
  /** Outside the self-service hours; the station's staff serves. */
  resetClose: 4,
  closed: 9,
  openingSoon: 20,
  frost: 21,
  unbuild: 22,
  building: 23,
  /** Outside the opening times. The service doesn't send this: the app works it out. */
  reset: 'rest',
} as const
export type enum_work_status = (typeof enum_work_status)[keyof typeof enum_work_status]

export const enum_factory_type = { franchise: 0, own: 1 } as const
export type enum_factory_type = (typeof enum_factory_type)[keyof typeof enum_factory_type]

export const StationTakes = { wechat: 1, alipay: 2, points: 3 } as const
