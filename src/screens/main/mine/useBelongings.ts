/*
 * Reads what the driver owns and keeps it up to date while the screen is in sight. An effect
 * starts load for a known driver or a quiet login for an unknown one, and refresh does the same on
 * request but reports failures. Each answer is stored as it arrives, so the parts of the screen
 * fill in one by one. What is returned also depends on the login and the connection: a guest gets
 * nulls, and a driver without a connection gets the old values or 'failed'.
 */
import { useEffect, useState } from 'react'
import { failureText, listOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { fetchRightListApi, type IUserEquity } from '@/api/rights'
import { getCarListApi, type Vehicle } from '@/api/vehicles'
import { enum_right_list } from '@/constants/mall'
import { enum_tab_type } from '@/constants/tabs'
import { updateCouponCountModel } from '@/models/memberRefresh'
import { newestOnly } from '@/models/newestOnly'
import { logInQuietly } from '@/models/quietLogin'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { usePageInFront } from '@/platform/page'
import { afterPaint } from '@/platform/timing'
import { longestSelfWashRight, longestSmoothRight } from './belongings'

/** Undefined: not known yet. Null: the driver has none. */
export type Belonging<Item> = Item | null | 'failed' | undefined

interface Belongings {
  selfWash?: Belonging<IUserEquity>
  smooth?: Belonging<IUserEquity>
  vehicle?: Belonging<Vehicle>
}

/**
 * For a guest, so that the screen offers its purchases instead of waiting.
 */
const nothing: Belongings = { selfWash: null, smooth: null, vehicle: null }
const unread: Belongings = { selfWash: 'failed', smooth: 'failed', vehicle: 'failed' }

export function useBelongings(userId?: Id) {
  // Starts without keys instead of with undefined ones. Known values are spread last in the
  // failure case and when offline, and a key holding undefined would overwrite 'failed'.
  const [belongings, setBelongings] = useState<Belongings>({})
  // newestOnly is passed as the initialiser, so React keeps a single result of it across renders
  // and all loads share it.
  const [ask] = useState(newestOnly)
  const [loginFailed, setLoginFailed] = useState(false)
  const online = useSelector(({ netinfoModel }) => netinfoModel.isConnected !== false)
  const chosen = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem.value === enum_tab_type.mine)
  const inSight = usePageInFront() && chosen

  function load(user: Id) {
    // Taken before the requests start, so that answers of an older load can be told apart and
    // dropped, for instance after a change of driver.
    const isNewest = ask()
    const change = (next: (known: Belongings) => Belongings) => isNewest() && setBelongings(next)
    // Stores one part without touching the others. An empty answer becomes null, since undefined
    // would read as not known yet.
    const keep = (part: keyof Belongings, asked: Promise<Belongings[keyof Belongings]>) =>
      asked.then(
        found => change(known => ({ ...known, [part]: found ?? null })),
        failure => {
          // after a failure the old value stays
          change(known => ({ [part]: 'failed', ...known }))
          // Thrown on so that allSettled reports it as rejected and refresh can show the reason.
          throw failure
        },
      )
    const dispatch = getDispatch()
    // With allSettled one failed request doesn't hide the others, and the promise waits for all of
    // them.
    return Promise.allSettled([
      dispatch({ type: 'vipModel/getUserVipInfo' }),
      updateCouponCountModel(),
      keep(
        'selfWash',
        listOf(fetchRightListApi({ type: enum_right_list.selfServiceWashes })).then(longestSelfWashRight),
      ),
      keep('smooth', listOf(fetchRightListApi({ type: enum_right_list.unlimitedWashes })).then(longestSmoothRight)),
      keep(
        'vehicle',
        listOf(getCarListApi({ userId: user })).then(([first]) => first),
      ),
      dispatch({ type: 'vipModel/getVipInfoList' }),
      dispatch({ type: 'userModel/getAccountByUserId', payload: { userId: user } }),
    ])
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: reads again only for another driver, a new connection or a new visit
  useEffect(() => {
    // Offline or out of sight nothing is read; the effect runs again when either changes.
    if (!online || !inSight) return
    // Without a userId only the login is tried. Once it puts a userId into the store, the effect
    // runs again and loads.
    return afterPaint(() => void (userId ? load(userId) : logInQuietly().catch(() => setLoginFailed(true))))
  }, [userId, online, inSight])

  async function refresh() {
    // The userId below is still the one of this render, so after a login refresh ends at the next
    // check and leaves the reading to the effect.
    if (userId === undefined) await logInQuietly().catch(reason => showToast(failureText(reason)))
    if (!userId) return
    // Only the first failure in the order of the requests is shown, so a lost connection doesn't
    // bring a row of toasts.
    const failed = (await load(userId)).find(({ status }) => status === 'rejected')
    if (failed?.status === 'rejected') showToast(failureText(failed.reason))
  }

  /** The login is still running, so that nobody knows yet whether there is a driver. */
  const isUnknown = userId === undefined && online && !loginFailed
  // Offline, parts that were never read become 'failed' instead of staying in the loading state;
  // parts already read keep their values.
  const known = userId && !online ? { ...unread, ...belongings } : belongings
  return { ...(userId || isUnknown ? known : nothing), isUnknown, refresh }
}
