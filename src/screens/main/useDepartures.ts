import { useEffect, useState } from 'react'
import { MAIN_TAB_ITEM } from '@/constants/tabs'
import { forDrivers } from '@/models/openTarget'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { useWhenOnTop } from '@/platform/page'

function closeDriversTab() {
  const { userModel, bottomTabModel } = getState()
  if (userModel.userInfo.userId || !forDrivers.includes(bottomTabModel.currentTabItem.value)) return
  getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem: MAIN_TAB_ITEM } })
}

/** The tabs use this number of log-outs as a key, so that no tab keeps the data of the driver before. */
export function useDepartures() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId || 0)
  const [{ last, count }, setSeen] = useState({ last: userId, count: 0 })
  if (last !== userId) setSeen({ last: userId, count: last ? count + 1 : count })
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (count) whenOnTop(closeDriversTab)
  }, [count, whenOnTop])
  return count
}
