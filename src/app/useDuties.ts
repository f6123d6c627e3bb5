/*
 * Does the app's standing work while the component that uses the hook is mounted: it brings the
 * network state into the store, listens to push messages and repeats the quiet login.
 */
import { useEffect } from 'react'
import { settings } from '@/constants/settings'
import { listenToPush, mPaaSSetUserId } from '@/models/push'
import { logInQuietly } from '@/models/quietLogin'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { native } from '@/platform/native'
import { myNetInfo, type NetworkState } from '@/platform/network'
import { usePoll } from '@/platform/timing'

function followNetwork() {
  const update = (payload: NetworkState & { online?: boolean }) =>
    getDispatch()({ type: 'netinfoModel/updateNetinfoState', payload })
  // Only a definite false counts as offline here, an unknown state as online.
  myNetInfo.fetch().then(state => update({ ...state, online: state.isConnected !== false }))
  return myNetInfo.addEventListener(update)
}

const NEXT_LOGIN = 10_000

function usePushRegistration() {
  const phone = useSelector(({ userModel }) => userModel.userInfo.phone)
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected)
  useEffect(() => {
    // Unknown counts as connected. The effect depends on isConnected, so registration runs again
    // when the network returns or the phone changes.
    if (isConnected === false) return
    native.push.registerRemoteNotification()
    if (phone && phone !== settings.guestPhone) mPaaSSetUserId(phone)
  }, [phone, isConnected])
}

export function useDuties() {
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected)
  const isKnown = useSelector(({ userModel }) => userModel.userInfo.userId !== undefined)
  useEffect(() => native.splash.hide(), [])
  useEffect(followNetwork, [])
  useEffect(listenToPush, [])
  usePushRegistration()
  // The login is repeated only while there is a connection and no user id; otherwise null takes
  // the place of the interval.
  usePoll(logInQuietly, isConnected && !isKnown ? NEXT_LOGIN : null)
}
