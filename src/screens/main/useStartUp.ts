import { useEffect } from 'react'
import { settings } from '@/constants/settings'
import { listenToPush, mPaaSSetUserId } from '@/models/push'
import { logInQuietly } from '@/models/quietLogin'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { native } from '@/platform/native'
import { myNetInfo, type NetworkState } from '@/platform/network'
import { requestNotificationsPermission } from '@/platform/permissions'
import { getStorage, setStorage } from '@/platform/storage'
import { usePoll } from '@/platform/timing'
import { getDateFormat } from '@/utils/dates'

function followNetwork() {
  const update = (payload: NetworkState & { online?: boolean }) =>
    getDispatch()({ type: 'netinfoModel/updateNetinfoState', payload })
  myNetInfo.fetch().then(state => update({ ...state, online: state.isConnected !== false }))
  return myNetInfo.addEventListener(update)
}

/** Milliseconds after a login that nobody has answered. */
const NEXT_LOGIN = 10_000

/** Asks at most once a day, and never again after a refusal. */
async function askForNotifications() {
  const today = () => getDateFormat(0, 'YMD')
  const status = getStorage('SETTING_NotificationStatus')
  if ((status && status !== 'YES') || getStorage('SETTING_NotificationTime') === today()) return
  const answer = await requestNotificationsPermission(['alert', 'sound'])
  setStorage('SETTING_NotificationTime', today())
  setStorage('SETTING_NotificationStatus', answer?.status === 'granted' ? 'YES' : 'NO')
}

/** Routes opened notifications while the main page lives. */
export const usePushNotifications = () => useEffect(listenToPush, [])

/** What the app still has to do once its main page stands. */
export function useStartUp() {
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected)
  const isKnown = useSelector(({ userModel }) => userModel.userInfo.userId !== undefined)
  useEffect(() => {
    native.splash.hide()
    return followNetwork()
  }, [])
  // also for a phone that had no network at the start, and after a log-out
  usePoll(logInQuietly, isConnected && !isKnown ? NEXT_LOGIN : null, { behind: true })
  useEffect(() => void askForNotifications(), [])
}

/** Registers the phone for notifications, and the signed-in number with it. */
export function usePushRegistration() {
  const phone = useSelector(({ userModel }) => userModel.userInfo.phone)
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected)
  useEffect(() => {
    if (isConnected === false) return
    native.push.registerRemoteNotification()
    if (phone && phone !== settings.guestPhone) mPaaSSetUserId(phone)
  }, [phone, isConnected])
}
