/** What differs between the places the app is built for. Origins are whole: scheme, host and port. */
export interface Settings {
  /** The operator's REST service. */
  serviceOrigin: string
  /** The operator's web pages. */
  webOrigin: string
  /** The operator's company website. */
  companyOrigin: string
  /** Pictures of the app. */
  assetOrigin: string
  /** The older host of pictures. */
  oldAssetOrigin: string
  /** Shows the pictures that people have uploaded. */
  imageOrigin: string
  /** The object storage that takes them. */
  bucketOrigin: string
  /** The map vendor's web service. */
  mapServiceOrigin: string
  /** Address of the map's tiles in GCJ-02, with {z}, {x} and {y}; {a-d} stands for several hosts. */
  mapTiles: string
  /** Picture of the map vendor's name, which its terms want on the map. */
  mapLogo: string
  /** The camera vendor's platform. */
  cameraOrigin: string
  appStorePage: string
  /** Hosts of partners that print codes of their own, in the order of those forms. */
  partnerCodeHosts: string[]
  /** Host of the partner that prints the operator's codes. */
  partnerPageHost: string
  /** Hosts of partners whose pages may send messages to the app. */
  partnerWebHosts: string[]
  /** The department store's pages for its members. */
  storePartnerOrigin: string
  /** Hosts of the banks whose identity check may use the camera and the position. */
  bankWebHosts: string[]
  officialPhone: string
  /** The service line of the machines that have their own. */
  secondPhone: string
  /** The service line of the self-service bays. */
  bayPhone: string
  safePhone: string
  guestOpenId: string
  guestUserId: number
  /** Stands for no number. */
  guestPhone: string
  refuelSigningKey: string
  wechatAppId: string
  wechatUniversalLink: string
  /** Account id of the operator's mini program. */
  miniProgramId: string
  mapKeyAndroid: string
  mapKeyAndroidTest: string
  mapKeyIos: string
  mapKeyIosTest: string
  mapKeyWeb: string
}

declare const __SETTINGS__: Settings

const here = globalThis.location?.origin ?? ''

/** An empty origin is the address that the app itself came from. */
export const settings = Object.fromEntries(
  Object.entries(__SETTINGS__).map(([name, value]) => [name, name.endsWith('Origin') && !value ? here : value]),
) as unknown as Settings
