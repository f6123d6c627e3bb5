import { useEffect, useRef } from 'react'
import { TAB_LIST_3 } from '@/constants/tabs'
import { forDrivers } from '@/models/openTarget'
import { useSelector } from '@/models/useSelector'
import { usePageParams } from '@/platform/page'
import { switchTab } from './switchTab'

/** Shows the tab that the address names, once; one for drivers as soon as it is known whose phone this is. */
export function useNamedTab() {
  const { tabIndex } = usePageParams()
  const isKnown = useSelector(({ userModel }) => userModel.userInfo.userId !== undefined)
  const wanted = useRef(TAB_LIST_3.find(({ value }) => String(value) === tabIndex))
  useEffect(() => {
    const item = wanted.current
    if (!item || (!isKnown && forDrivers.includes(item.value))) return
    wanted.current = undefined
    switchTab(item)
  }, [isKnown])
}
