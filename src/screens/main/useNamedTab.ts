/*
 * Opens the tab named by the page's tabIndex parameter, a single time for each mount.
 */
import { useEffect, useRef } from 'react'
import { TAB_LIST_3 } from '@/constants/tabs'
import { forDrivers } from '@/models/openTarget'
import { useSelector } from '@/models/useSelector'
import { usePageParams } from '@/platform/page'
import { switchTab } from './switchTab'

/** A tab for drivers waits until the app knows whether there is a driver. */
export function useNamedTab() {
  const { tabIndex } = usePageParams()
  const isKnown = useSelector(({ userModel }) => userModel.userInfo.userId !== undefined)
  // The parameter is text, so the values are compared as strings. A missing or unknown name finds
  // nothing, and the effect then does nothing.
  const wanted = useRef(TAB_LIST_3.find(({ value }) => String(value) === tabIndex))
  useEffect(() => {
    const item = wanted.current
    if (!item || (!isKnown && forDrivers.includes(item.value))) return
    // Cleared before the switch, so a later change of isKnown cannot open the tab again.
    wanted.current = undefined
    switchTab(item)
  }, [isKnown])
}
