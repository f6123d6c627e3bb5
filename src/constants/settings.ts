/** Origins are whole: scheme, host and port. `npm run build` reads each field from an environment variable. */
export interface Settings {
  serviceOrigin: string
  /** The operator's pages that open inside the app. */
  webOrigin: string
  companyOrigin: string
  assetOrigin: string
  oldAssetOrigin: string
  /** Serves the pictures that drivers have uploaded. */
  imageOrigin: string
  /** The object storage to which the app uploads pictures. */
  bucketOrigin: string
  mapServiceOrigin: string
  /** Address of the map's tiles in GCJ-02, with {z}, {x} and {y}; {a-d} stands for several hosts. */
  mapTiles: string
  /** The map vendor's terms require its logo on the map. */
  mapLogo: string
  cameraOrigin: string
  appStorePage: string
  /** Hosts of partners that print codes of their own. Their order tells the scanner how to read a code. */
  partnerCodeHosts: string[]
  /** Host of the partner that prints the operator's codes. */
  partnerPageHost: string
  /** Hosts of partners whose pages may send messages to the app. */
  partnerWebHosts: string[]
  storePartnerOrigin: string
  /** Hosts of the banks whose identity check may use the camera and the position. */
  bankWebHosts: string[]
  officialPhone: string
  /** The service line of the machines that have their own. */
  secondPhone: string
  bayPhone: string
  safePhone: string
  guestOpenId: string
  guestUserId: number
  /** Guests' records have this number, which belongs to nobody. */
  guestPhone: string
  refuelSigningKey: string
  wechatAppId: string
  wechatUniversalLink: string
  miniProgramId: string
  mapKeyAndroid: string
  mapKeyAndroidTest: string
  mapKeyIos: string
  mapKeyIosTest: string
  mapKeyWeb: string
}

declare const __SETTINGS__: Settings

const here = globalThis.location?.origin ?? ''

/** An empty origin means the address that the app itself came from. */
export const settings = Object.fromEntries(
  Object.entries(__SETTINGS__).map(([name, value]) => [name, name.endsWith('Origin') && !value ? here : value]),
) as unknown as Settings
