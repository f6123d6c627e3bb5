/*
 * Answers permission checks and requests through the browser's own interfaces. Several permissions
 * may share one feature, and the feature decides the answer. A check reads the state that the
 * browser keeps, without a prompt, whereas a request uses the feature, because that makes the
 * browser ask. A feature that isn't present gives 'unavailable'; one that has nothing to ask for
 * counts as granted.
 */
import { showModal } from './dialogs'
import type { Permission, PermissionResult, PermissionService } from './permissions'
import { locate, type PositionError } from './position'

interface Feature {
  present: () => boolean
  /** Without a name, the feature needs no permission. */
  name?: string
  ask?: () => Promise<PermissionResult>
}

/**
 * 'denied' means that asking again may help, 'blocked' that it won't. So the browser's `prompt`
 * becomes 'denied', and its `denied` becomes 'blocked'.
 */
const fromBrowser = { granted: 'granted', prompt: 'denied', denied: 'blocked' } as const

/**
 * Being async, this rejects where `navigator.permissions` is missing, instead of throwing at the
 * caller before a handler is attached.
 */
const query = async (name: string) => navigator.permissions.query({ name: name as PermissionName })

/**
 * Called after a refusal, to learn whether it is final: a state of `prompt` gives 'denied', and so
 * does a failed query.
 */
async function refusal(name: string): Promise<PermissionResult> {
  const result = await query(name).then(
    ({ state }) => fromBrowser[state],
    () => 'denied' as const,
  )
  // the driver has allowed this site, but the phone's system doesn't allow the browser
  return result === 'granted' ? 'blocked' : result
}

async function askForCamera(): Promise<PermissionResult> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
    // Only the permission was wanted, and a running track would keep the camera on.
    for (const track of stream.getTracks()) track.stop()
    return 'granted'
  } catch (error) {
    const { name } = error as DOMException
    if (name === 'NotAllowedError') return refusal('camera')
    // another app may be using the camera just now
    return name === 'NotFoundError' ? 'unavailable' : 'granted'
  }
}

const answered = (name: string) =>
  new Promise<PermissionResult>(resolve => {
    const listen = (status: PermissionStatus) =>
      status.addEventListener('change', () => resolve(fromBrowser[status.state]), { once: true })
    // If the query fails, this promise stays pending and leaves the race to the fix.
    query(name).then(listen, () => undefined)
  })

/** Browsers ask for the position with the first fix, which may take much longer than the driver's answer. */
const askForPosition = () =>
  Promise.race([
    answered('geolocation'),
    locate().then(
      () => 'granted' as const,
      ({ code }: PositionError) => (code === 1 ? refusal('geolocation') : 'granted'),
    ),
  ])

const camera: Feature = { present: () => !!navigator.mediaDevices, name: 'camera', ask: askForCamera }
const position: Feature = { present: () => !!navigator.geolocation, name: 'geolocation', ask: askForPosition }
const pictures: Feature = { present: () => true }
const bluetooth: Feature = { present: () => 'bluetooth' in navigator }

const features: Record<Permission, Feature> = {
  CAMERA: camera,
  LOCATION_ALWAYS: position,
  ACCESS_FINE_LOCATION: position,
  PHOTO_LIBRARY: pictures,
  WRITE_EXTERNAL_STORAGE: pictures,
  BLUETOOTH_PERIPHERAL: bluetooth,
  BLUETOOTH_SCAN: bluetooth,
  BLUETOOTH_CONNECT: bluetooth,
  BLUETOOTH_ADVERTISE: bluetooth,
}

const notifications = async () => {
  // Notifications call the unanswered state `default` where a query says `prompt`, so it is
  // renamed before the lookup and ends as 'denied'.
  const status = 'Notification' in globalThis ? Notification.permission : undefined
  return {
    status: status ? fromBrowser[status === 'default' ? 'prompt' : status] : ('unavailable' as const),
    settings: {},
  }
}

export const browserPermissions: PermissionService = {
  async check(permission) {
    const { present, name } = features[permission]
    if (!present()) return 'unavailable'
    return name ? fromBrowser[(await query(name)).state] : 'granted'
  },
  async request(permission) {
    const { present, ask } = features[permission]
    if (!present()) return 'unavailable'
    return ask ? ask() : 'granted'
  },
  checkNotifications: notifications,
  async requestNotifications() {
    if ('Notification' in globalThis) await Notification.requestPermission()
    return notifications()
  },
  openSettings: async () => void showModal('请在浏览器的网站设置中开启权限'),
}
