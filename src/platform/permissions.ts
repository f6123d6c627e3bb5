import { browserPermissions } from './browserPermissions'
import { device } from './device'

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
  check: (permission: Permission) => Promise<PermissionResult>
  request: (permission: Permission) => Promise<PermissionResult>
  checkNotifications: () => Promise<NotificationsPermission>
  requestNotifications: (kinds: NotificationKind[]) => Promise<NotificationsPermission>
  openSettings: () => Promise<void>
}

const service: PermissionService = { ...browserPermissions }

export const providePermissions = (parts: Partial<PermissionService>) => Object.assign(service, parts)

const { GRANTED, DENIED, LIMITED } = RESULTS

export const isGranted = (result: PermissionResult) => result === GRANTED || result === LIMITED

export const checkPermission = (permission: Permission): Promise<PermissionResult> =>
  service.check(permission).catch(() => DENIED)

export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const known = await checkPermission(permission)
  return isGranted(known) ? known : service.request(permission).catch(() => DENIED)
}

/** A failed check counts as granted, because the request that follows will tell. */
export const checkMultiplePermissions = (permissions: readonly Permission[]): Promise<PermissionResult[]> =>
  Promise.all(permissions.map(service.check)).catch(() => permissions.map(() => GRANTED))

/** One after the other, because phones show only one question at a time. */
export async function requestMultiplePermissions(permissions: readonly Permission[]) {
  const results: PermissionResult[] = []
  for (const permission of permissions) results.push(await requestPermission(permission))
  return results
}

export const checkNotificationsPermission = () => service.checkNotifications().catch(console.error)

export const requestNotificationsPermission = (kinds: NotificationKind[]) =>
  service.requestNotifications(kinds).catch(console.error)

export const openApplicationSettings = () => service.openSettings().catch(() => console.warn('cannot open settings'))

const onIos = () => device.platform === 'ios'

export const requestPermissionCamera = () => requestPermission('CAMERA')
export const requestPermissionGeolocation = () =>
  requestPermission(onIos() ? 'LOCATION_ALWAYS' : 'ACCESS_FINE_LOCATION')
export const requestPermissionStorage = () => requestPermission(onIos() ? 'PHOTO_LIBRARY' : 'WRITE_EXTERNAL_STORAGE')

export async function requestPermissionBluetooth(): Promise<PermissionResult> {
  if (onIos()) return checkPermission('BLUETOOTH_PERIPHERAL')
  // before Android 12 (level 31), Bluetooth needed no permission; a browser tells no level and doesn't ask
  const level = Number.parseInt(device.version, 10)
  if (level < 31) return GRANTED
  const [scan = DENIED] = await requestMultiplePermissions([
    'BLUETOOTH_SCAN',
    'BLUETOOTH_CONNECT',
    'BLUETOOTH_ADVERTISE',
  ])
  return scan
}
