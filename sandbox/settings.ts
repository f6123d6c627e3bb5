import type { Settings } from '../src/constants/settings'

/** The sandbox answers on the app's own address, so its origins are empty. */
export const sandboxSettings: Settings = {
  serviceOrigin: '',
  webOrigin: '',
  assetOrigin: '',
  oldAssetOrigin: '',
  bucketOrigin: '',
  mapServiceOrigin: '',
  cameraOrigin: '',
  appStorePage: 'https://apps.example.com/carwash',
  partnerScanHosts: ['partner.example.com'],
  partnerWebHosts: ['partner.example.com'],
  officialPhone: '400-000-1234',
  safePhone: '0571-00001234',
  guestOpenId: '7wqrt',
  guestUserId: 15949,
  refuelSigningKey: 'sandbox-refuel-signing-key',
  wechatAppId: 'wx0123456789abcdef',
  wechatUniversalLink: 'https://static.example.com/',
  miniProgramId: 'gh_0123456789ab',
  mapKeyAndroid: '0'.repeat(32),
  mapKeyAndroidTest: '1'.repeat(32),
  mapKeyIos: '2'.repeat(32),
  mapKeyIosTest: '3'.repeat(32),
  mapKeyWeb: '4'.repeat(32),
}
