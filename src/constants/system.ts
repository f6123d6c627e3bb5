/**
 * Collects the keys of stored values and the codes for devices, apps and updates; a changed key
 * text would no longer find what was stored under the old one.
 */
export const StorageKeys = {
  LOCATION_ShowCoustomLocationPopupTime: 'LOCATION_ShowCoustomLocationPopupTime',
  UPDATE_ClosePopupTime: 'UPDATE_ClosePopupTime',
  URL_Query: 'URL_Query',
  SETTING_NotificationStatus: 'SETTING_NotificationStatus',
  SETTING_NotificationTime: 'SETTING_NotificationTime',
} as const

export const EDeviceType = { android: 1, ios: 2 } as const
export type EDeviceType = (typeof EDeviceType)[keyof typeof EDeviceType]

export const EAppType = { washcar: 10 } as const

/**
 * Compare with 1 for a mandatory update: `notMandatory` is 2 and would pass a truthiness test.
 */
export const EUpdateForce = { notMandatoryDefault: 0, mandatory: 1, notMandatory: 2 } as const
export type EUpdateForce = (typeof EUpdateForce)[keyof typeof EUpdateForce]
