import { settings } from '@/constants/settings'
import { appVersion } from '@/platform/device'
import { native } from '@/platform/native'
import { setStorage } from '@/platform/storage'

export async function initApp() {
  native.wechat.registerApp(settings.wechatAppId, settings.wechatUniversalLink).catch(() => undefined)
  const test = /.test/.test(native.bundleId())
  native.map.start({
    android: test ? settings.mapKeyAndroidTest : settings.mapKeyAndroid,
    ios: test ? settings.mapKeyIosTest : settings.mapKeyIos,
  })
  setStorage('Q_CWApp_UserAgent', `${navigator.userAgent.split(' VdlWashClient/')[0]} VdlWashClient/${appVersion}`)
}
