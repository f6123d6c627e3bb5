import { browserPermissions } from './browserPermissions'
import { device } from './device'

const RESULTS = {
  /** The device lacks the feature. */
  UNAVAILABLE: 'unavailable',
  /** Not granted; the system may still ask. */
  DENIED: 'denied',
  /** Granted in part. */
  LIMITED: 'limited',
  GRANTED: 'granted',
  /** Refused for good; only the settings can change it. */
  BLOCKED: 'blocked',
} as const
export type PermissionResult = (typeof RESULTS)[keyof typeof RESULTS]

/** Names under which the phone's systems know what they guard. */
const PERMISSIONS = {
  CAMERA: 'CAMERA',
  /** iOS */
  LOCATION_ALWAYS: 'LOCATION_ALWAYS',
  PHOTO_LIBRARY: 'PHOTO_LIBRARY',
  BLUETOOTH_PERIPHERAL: 'BLUETOOTH_PERIPHERAL',
  /** Android */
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
  /** Opens the system's question, unless the permission is blocked. */
  request: (permission: Permission) => Promise<PermissionResult>
  checkNotifications: () => Promise<NotificationsPermission>
  requestNotifications: (kinds: NotificationKind[]) => Promise<NotificationsPermission>
  /** Opens the app's page in the system settings. */
  openSettings: () => Promise<void>
}

const service: PermissionService = { ...browserPermissions }

/** The sandbox or a test may know better than the browser. */
export const providePermissions = (parts: Partial<PermissionService>) => Object.assign(service, parts)

const { GRANTED, DENIED, LIMITED } = RESULTS

export const isGranted = (result: PermissionResult) => result === GRANTED || result === LIMITED

export const checkPermission = (permission: Permission): Promise<PermissionResult> =>
  service.check(permission).catch(() => DENIED)

/** Asks only for what isn't granted yet. */
export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const known = await checkPermission(permission)
  return isGranted(known) ? known : service.request(permission).catch(() => DENIED)
}

/** The results in the order of the permissions. A failed look-up counts as granted: the request will tell. */
export const checkMultiplePermissions = (permissions: readonly Permission[]): Promise<PermissionResult[]> =>
  Promise.all(permissions.map(service.check)).catch(() => permissions.map(() => GRANTED))

/** One question after the other; the results in the order of the permissions. */
export async function requestMultiplePermissions(permissions: readonly Permission[]) {
  const results: PermissionResult[] = []
  for (const permission of permissions) results.push(await requestPermission(permission))
  return results
}

export const checkNotificationsPermission = () => service.checkNotifications().catch(console.error)

/** Completes with nothing when the request failed. */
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
  // older systems guard Bluetooth by no permission of its own; a browser tells no level, and asks nothing
  const level = Number.parseInt(device.version, 10)
  if (level < 31) return GRANTED
  const [scan = DENIED] = await requestMultiplePermissions([
    'BLUETOOTH_SCAN',
    'BLUETOOTH_CONNECT',
    'BLUETOOTH_ADVERTISE',
  ])
  return scan
}
