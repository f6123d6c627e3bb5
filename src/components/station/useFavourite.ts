/*
 * Keeps the heart of one station. Its state comes from the caller's known record or is loaded, and
 * a tap lays a wish over it until the state beneath changes. Changes go to the service one after
 * another; a failed one turns its wish around, a successful one reloads the state unless the
 * caller supplied it.
 */
import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getFactoryIsCollectApi } from '@/api/favourites'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { reportEvent } from '@/models/reportEvent'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShown } from '@/platform/page'
import { getStorage, setStorage } from '@/platform/storage'
import { useLocation } from '@/platform/useLocation'
import { useReturn } from '@/platform/useReturn'

const HAS_MARKED = 'Q_CWMini_FactoryCollect'

interface Options {
  known?: { isCollect?: boolean }
  event?: string
}

/** A tap shows its effect at once; if the service refuses the change, the heart changes back. */
export function useFavourite(factoryId: Id | undefined, { known, event }: Options = {}) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const [{ lat, lng }] = useLocation()
  // Holds the user as well as the station, so another driver's answer has a different key.
  const key = known || !factoryId ? undefined : `${userId} ${factoryId}`
  const { data, reload } = useLoad(key, async () => ({
    isCollect: !!(await dataOf(getFactoryIsCollectApi({ factoryId: factoryId as Id }))),
  }))
  useReturn(usePageShown(), reload)

  const basis = known ?? data
  const [wish, setWish] = useState<{ on: boolean; basis: typeof basis }>()
  // Compared by identity: once a reload or the caller brings a new object, the wish no longer
  // counts and the service's state shows.
  const isFavourite = wish && wish.basis === basis ? wish.on : !!basis?.isCollect
  // The tail of a queue, so that quick taps reach the service in the order they were made.
  const changes = useRef(Promise.resolve())

  async function change(wanted: NonNullable<typeof wish>) {
    const { on } = wanted
    const dispatch = getDispatch()
    const payload = { factoryId: factoryId as Id }
    const type = on ? 'userModel/addFactoryCollect' : 'userModel/removeFactoryCollect'
    // A rejected dispatch and a falsy result both count as a refusal.
    if (!(await dispatch({ type, payload }).catch(() => undefined))) {
      // Only the wish of this very change is turned back. If the driver has tapped again
      // meanwhile, the later wish stays.
      setWish(latest => (latest === wanted ? { ...wanted, on: !on } : latest))
      return showToast(on ? '收藏失败，请重试' : '取消收藏失败，请重试')
    }
    showToast(on ? '收藏成功' : '取消收藏')
    if (!known) reload()
    const around = { isShort: true, length: 10, pageSize: 10, pageNum: 1, lat, lng } as const
    dispatch({ type: 'userModel/getCollectFactoryList', payload: around }).catch(() => undefined)
  }

  const toggle = useLatest(() => {
    const on = !isFavourite
    if (event) reportEvent(event, { vdl_type: on ? 'collect' : 'cancel' })
    setStorage(HAS_MARKED, true)
    const wanted = { on, basis }
    setWish(wanted)
    changes.current = changes.current.then(() => change(wanted))
  })

  return { isFavourite, toggle: () => void withDriver(toggle), hasHint: !isFavourite && !getStorage(HAS_MARKED) }
}
