/**
 * The SDKs that a browser lacks. A native shell brings real ones and the sandbox visible stand-ins; without either
 * the answer is "not available", never success.
 */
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
    /** Calls back for each notification that is opened; returns what ends that. */
    listen: (receive: (event: PushEvent) => void) => () => void
  }
  /** As in the SDK, a driver who changes their mind ends a login or a payment with a failure whose `code` is -2. */
  wechat: {
    registerApp: (appId: string, universalLink: string) => Promise<void>
    isInstalled: () => Promise<boolean>
    /** Asks the driver to log in; completes with the authorisation code. */
    authorize: () => Promise<{ code: string }>
    /** Completes once the driver has paid; the app then asks the service. */
    pay: (order: WechatOrder) => Promise<void>
    shareMiniProgram: (card: MiniProgramCard) => Promise<void>
    /** Completes with what the mini program says at its end: "success" or "cancel" after a payment. */
    launchMiniProgram: (target: MiniProgramPage) => Promise<{ extMsg?: string }>
  }
  alipay: {
    /** Completes with the SDK's own result, whose `resultStatus` is "9000" after a payment. */
    pay: (order: string) => Promise<{ resultStatus: string; memo?: string; result?: string }>
  }
  map: {
    start: (keys: { android: string; ios: string }) => void
    /** Whether the phone can open a link of another app. */
    canOpen: (link: string) => Promise<boolean>
  }
  packages: {
    /** Downloads a package while a notification with the title stands in the status bar. */
    download: (url: string, fileName: string, title: string, onProgress: (percent: number) => void) => Promise<void>
    /** Opens the installer with the package that was downloaded last. */
    install: () => Promise<void>
  }
  splash: { hide: () => void }
  /** Identifies the build; test builds use their own map keys. */
  bundleId: () => string
}

/** What the service has signed for WeChat. */
export type WechatOrder = Record<'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'package' | 'sign', unknown>

export interface MiniProgramPage {
  /** The program's account id. */
  userName: string
  /** Its page with the query. */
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
  /** Page of the mini program with its query. */
  path: string
  /** Shown by versions without mini programs. */
  webpageUrl: string
  userName: string
  miniProgramType: number
  scene?: number
}

export const NOT_AVAILABLE = 'not available'

const missing = () => Promise.reject(new Error(NOT_AVAILABLE))
const ignored = () => {}

export const native: NativeParts = {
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
  bundleId: () => '',
}

type Brought<Part> = Part extends (...values: never[]) => unknown ? Part : Partial<Part>

/** What a native shell brings: any of the functions. */
export type NativeShell = { [Name in keyof NativeParts]?: Brought<NativeParts[Name]> }

declare global {
  interface Window {
    /** Stands here before the app starts, where a native shell shows it. */
    carwashShell?: NativeShell
  }
}

function layOver(known: object, brought: object) {
  for (const [name, part] of Object.entries(known)) {
    const own = Reflect.get(brought, name)
    if (!own) continue
    if (typeof part === 'object') layOver(part, own)
    // a shell's own objects want to be called as their owners
    else Reflect.set(known, name, (...values: unknown[]) => Reflect.apply(own, brought, values))
  }
}

/** What isn't brought stays as it was. */
export const provideNative = (shell: NativeShell = {}) => layOver(native, shell)
