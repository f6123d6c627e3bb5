import { bindPushUserApi } from '@/api/messageCentre'
import { native, type PushEvent } from '@/platform/native'
import { openTarget } from './openTarget'

/** Binds the phone's notifications to a number; without one, ends the binding of the previous number. */
export function mPaaSSetUserId(phone: string, previous = '') {
  const mobile = phone || previous
  bindPushUserApi({ loginStatus: phone ? 'ON' : 'OFF', mobile, thirdId: mobile }).catch(() => undefined)
  native.push.setUserId(phone)
}

/** Opens what a tapped notification names; returns what ends that. */
export function listenToPush() {
  native.push.indexComponentDidmount()
  const stop = native.push.listen(({ notificationType, data }: PushEvent) => {
    if (notificationType === 'ManualMessage') openTarget(data?.uri, data?.params)
  })
  native.push.sendStoreMessagesToJs()
  return () => {
    native.push.indexComponentUnmount()
    stop()
  }
}
