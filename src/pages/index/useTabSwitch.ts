/*
 * Returns the handler for taps on the tab bar. It reads the store at the moment of the tap, so it
 * needs no subscription and sees the present tab and user.
 */
import { useRef } from 'react'
import { enum_tab_type, type TabItem } from '@/constants/tabs'
import { reportScan } from '@/models/reportScan'
import { getDispatch, getState } from '@/models/storeFactory'
import { navigateTo } from '@/platform/navigation'
import { scan } from '@/platform/scan'

const SCAN_GUARD = 1200
const forUsers: number[] = [enum_tab_type.order, enum_tab_type.vip]

/** What a tap on the bar does: change the panel, open the scanner, or lead a guest to the login. */
export function useTabSwitch() {
  const scanning = useRef(false)

  function openScanner() {
    // A second tap within 1200 ms is ignored. The guard ends by time, not by the outcome of the
    // scan.
    if (scanning.current) return
    scanning.current = true
    setTimeout(() => {
      scanning.current = false
    }, SCAN_GUARD)
    scan({
      permissionDesc: { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码' },
      fail: reportScan,
    })
  }

  return (item: TabItem) => {
    const { bottomTabModel, userModel } = getState()
    if (item.value === bottomTabModel.currentTabItem.value) return
    // Checked before the tab changes, so a guest sent to the login keeps the current panel behind
    // it.
    if (forUsers.includes(item.value) && !userModel.userInfo.userId) return navigateTo('/pages/login/login')
    if (item.value === enum_tab_type.scan) return openScanner()
    // Changing to another panel lifts the guard early, so the scanner can be opened from there at
    // once.
    scanning.current = false
    getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem: item } })
  }
}
