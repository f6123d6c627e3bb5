import type { BluetoothCentral } from './bluetooth'
import { browserPermissions } from './browserPermissions'
import type { PermissionService } from './permissions'

/** A native shell or the sandbox brings these. Without either they answer "not available", never success. */
export interface NativeParts {
  analytics: {
    onEventObject: (name: string, properties: Record<string, unknown>) => void
    onPageStart: (path: string) => void
    onPageEnd: (path: string) => void
    profileSignInWithPUID: (userId: string) => void
    profileSignOff: () => void
  }
  push: {
    registerRemoteNotification: () => void
    setUserId: (phone: string) => void
    /** Delivers the notifications that came before the app listened. */
    sendStoreMessagesToJs: () => void
    indexComponentDidmount: () => void
    indexComponentUnmount: () => void
    listen: (receive: (event: PushEvent) => void) => () => void
  }
  /** When the driver breaks off a login or a payment, it fails with the `code` -2. */
  wechat: {
    registerApp: (appId: string, universalLink: string) => Promise<void>
    isInstalled: () => Promise<boolean>
    authorize: () => Promise<{ code: string }>
    pay: (order: WechatOrder) => Promise<void>
    shareMiniProgram: (card: MiniProgramCard) => Promise<void>
    /** Gives what the mini program says when it closes: after a payment "success" or "cancel". */
    launchMiniProgram: (target: MiniProgramPage) => Promise<{ extMsg?: string }>
  }
  alipay: {
    /** After a payment, `resultStatus` is "9000". */
    pay: (order: string) => Promise<{ resultStatus: string; memo?: string; result?: string }>
  }
  map: {
    start: (keys: { android: string; ios: string }) => void
    /** Resolves with whether the phone has an app for this link. An iPhone also needs it for updates. */
    canOpen: (link: string) => Promise<boolean>
  }
  packages: {
    download: (url: string, fileName: string, title: string, onProgress: (percent: number) => void) => Promise<void>
    /** Installs the package that was downloaded last. */
    install: () => Promise<void>
  }
  splash: { hide: () => void }
  /** Without these the web view is asked, and Android's can't tell what the driver has allowed. */
  permissions: PermissionService
  /**
   * Puts the picture at this address among the phone's photos. A web view loses downloads. If the driver hasn't allowed
   * it, it fails with a message that contains "denied".
   */
  savePicture: (address: string) => Promise<void>
  /**
   * The id of the shell's package. One with "test" in it gets the map's test keys; a browser has none. Without an id, no
   * newer version is offered.
   */
  bundleId: () => string
}

export type WechatOrder = Record<'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'package' | 'sign', unknown>

export interface MiniProgramPage {
  /** The mini program's own id, which begins with "gh_". */
  userName: string
  path: string
  miniProgramType: number
}

export interface PushEvent {
  notificationType: string
  data?: { uri?: string; params?: string }
}

export interface MiniProgramCard {
  title: string
  description?: string
  thumbImageUrl?: string
  path: string
  /** For versions of WeChat that can't open mini programs. */
  webpageUrl: string
  userName: string
  miniProgramType: number
  scene?: number
}

export const NOT_AVAILABLE = 'not available'

const missing = () => Promise.reject(new Error(NOT_AVAILABLE))
const ignored = () => {}

export const native: NativeParts & Pick<NativeShell, 'bluetooth'> = {
  analytics: {
    onEventObject: ignored,
    onPageStart: ignored,
    onPageEnd: ignored,
    profileSignInWithPUID: ignored,
    profileSignOff: ignored,
  },
  push: {
    registerRemoteNotification: ignored,
    setUserId: ignored,
    sendStoreMessagesToJs: ignored,
    indexComponentDidmount: ignored,
    indexComponentUnmount: ignored,
    listen: () => ignored,
  },
  wechat: {
    registerApp: missing,
    isInstalled: async () => false,
    authorize: missing,
    pay: missing,
    shareMiniProgram: missing,
    launchMiniProgram: missing,
  },
  alipay: { pay: missing },
  map: { start: ignored, canOpen: missing },
  packages: { download: missing, install: missing },
  splash: { hide: ignored },
  permissions: { ...browserPermissions },
  savePicture: missing,
  bundleId: () => '',
}

type Brought<Part> = Part extends (...values: never[]) => unknown ? Part : Partial<Part>

export type NativeShell = { [Name in keyof NativeParts]?: Brought<NativeParts[Name]> } & {
  /** Washes single areas of a car. No web view has Bluetooth, so a shell brings all of these functions or none. */
  bluetooth?: BluetoothCentral
}

declare global {
  interface Window {
    /** A native shell sets this before the page's scripts run, even if it brings nothing. */
    carwashShell?: NativeShell
  }
}

function layOver(known: object, brought: object) {
  for (const [name, part] of Object.entries(known)) {
    const own = Reflect.get(brought, name)
    if (!own) continue
    if (typeof part === 'object') layOver(part, own)
    // the shell's functions may need their own object as `this`
    else Reflect.set(known, name, (...values: unknown[]) => Reflect.apply(own, brought, values))
  }
}

export function provideNative(shell: NativeShell = {}) {
  layOver(native, shell)
  native.bluetooth = shell.bluetooth
}
