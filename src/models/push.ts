import { bindPushUserApi } from '@/api/messageCentre'
import { native, type PushEvent } from '@/platform/native'
import { openTarget } from './openTarget'

/** Sends the notifications for this phone number to this phone. An empty number ends that for the previous one. */
export function mPaaSSetUserId(phone: string, previous = '') {
  const mobile = phone || previous
  bindPushUserApi({ loginStatus: phone ? 'ON' : 'OFF', mobile, thirdId: mobile }).catch(() => undefined)
  native.push.setUserId(phone)
}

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
