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

/**
 * Counts the drivers who have left: what a panel still holds belongs to the one before, and a tab for drivers closes
 * behind the last one.
 */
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
