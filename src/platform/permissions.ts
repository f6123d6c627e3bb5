import { inShortTime } from '@/utils/inTime'
import { device } from './device'
import { native } from './native'

const RESULTS = {
  UNAVAILABLE: 'unavailable',
  /** Not granted, but the system can ask the driver again. */
  DENIED: 'denied',
  LIMITED: 'limited',
  GRANTED: 'granted',
  /** Only the driver can change it, in the system's settings. */
  BLOCKED: 'blocked',
} as const
export type PermissionResult = (typeof RESULTS)[keyof typeof RESULTS]

const PERMISSIONS = {
  CAMERA: 'CAMERA',
  LOCATION_ALWAYS: 'LOCATION_ALWAYS',
  PHOTO_LIBRARY: 'PHOTO_LIBRARY',
  BLUETOOTH_PERIPHERAL: 'BLUETOOTH_PERIPHERAL',
  ACCESS_FINE_LOCATION: 'ACCESS_FINE_LOCATION',
  WRITE_EXTERNAL_STORAGE: 'WRITE_EXTERNAL_STORAGE',
  BLUETOOTH_SCAN: 'BLUETOOTH_SCAN',
  BLUETOOTH_CONNECT: 'BLUETOOTH_CONNECT',
  BLUETOOTH_ADVERTISE: 'BLUETOOTH_ADVERTISE',
} as const
export type Permission = keyof typeof PERMISSIONS

type NotificationKind = 'alert' | 'badge' | 'sound'

interface NotificationsPermission {
  status: PermissionResult
  settings: Record<string, unknown>
}

export interface PermissionService {
  /**
   * What this version of the phone's system doesn't ask the driver counts as granted, and so does access to some of the
   * photos. For `LOCATION_ALWAYS`, the position while the app is used is enough.
   */
  check: (permission: Permission) => Promise<PermissionResult>
  request: (permission: Permission) => Promise<PermissionResult>
  checkNotifications: () => Promise<NotificationsPermission>
  requestNotifications: (kinds: NotificationKind[]) => Promise<NotificationsPermission>
  openSettings: () => Promise<void>
}

const { GRANTED, DENIED, LIMITED } = RESULTS

export const isGranted = (result: PermissionResult) => result === GRANTED || result === LIMITED

export const checkPermission = (permission: Permission): Promise<PermissionResult> =>
  inShortTime(native.permissions.check(permission)).catch(() => DENIED)

export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const known = await checkPermission(permission)
  if (isGranted(known)) return known
  try {
    return await native.permissions.request(permission)
  } catch {
    return DENIED
  }
}

/** A failed check counts as granted, because the request that follows will tell. */
export const checkMultiplePermissions = (permissions: readonly Permission[]): Promise<PermissionResult[]> =>
  inShortTime(Promise.all(permissions.map(one => native.permissions.check(one)))).catch(() =>
    permissions.map(() => GRANTED),
  )

/** One after the other, because phones show only one question at a time. */
export async function requestMultiplePermissions(permissions: readonly Permission[]) {
  const results: PermissionResult[] = []
  for (const permission of permissions) results.push(await requestPermission(permission))
  return results
}

export const checkNotificationsPermission = () => native.permissions.checkNotifications().catch(console.error)

export const requestNotificationsPermission = (kinds: NotificationKind[]) =>
  native.permissions.requestNotifications(kinds).catch(console.error)

export const openApplicationSettings = () =>
  native.permissions.openSettings().catch(() => console.warn('cannot open settings'))

const onIos = () => device.platform === 'ios'

export const requestPermissionCamera = () => requestPermission('CAMERA')
export const requestPermissionGeolocation = () =>
  requestPermission(onIos() ? 'LOCATION_ALWAYS' : 'ACCESS_FINE_LOCATION')
export const requestPermissionStorage = () => requestPermission(onIos() ? 'PHOTO_LIBRARY' : 'WRITE_EXTERNAL_STORAGE')

/** An iPhone asks the driver only when the radio starts, and older Android phones have no such permission. */
export async function mayStartBluetooth(canAsk: boolean) {
  if (onIos()) return (await checkPermission('BLUETOOTH_PERIPHERAL')) !== 'blocked'
  if (canAsk) await requestMultiplePermissions(['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'BLUETOOTH_ADVERTISE'])
  return ['granted', 'unavailable'].includes(await checkPermission('BLUETOOTH_SCAN'))
}
