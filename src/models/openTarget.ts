import { pages } from '@/constants/pages'
import { enum_tab_type, TAB_LIST_3, type TabItem } from '@/constants/tabs'
import { openAddress } from '@/platform/navigation'
import { changeQuery, getCurrentPages } from '@/platform/pageStack'
import { scan } from '@/platform/scan'
import { readQuery } from '@/utils/query'
import { gotoHomePage } from './homePage'
import { reportScan } from './reportScan'
import { getDispatch, getState } from './storeFactory'
import { withDriver } from './withDriver'

export const forDrivers: readonly number[] = [enum_tab_type.order, enum_tab_type.vip]

const SCAN_GUARD = 1200
let scannerOpens = Number.NEGATIVE_INFINITY

function openScanner() {
  // not by the phone's clock: if that is put back, the button would do nothing for as long
  if (performance.now() < scannerOpens + SCAN_GUARD) return
  scannerOpens = performance.now()
  scan({
    permissionDesc: { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码' },
    fail: reportScan,
  })
}

/** The tab in the middle isn't a page: it opens the scanner. */
export function openTab(currentTabItem: TabItem) {
  if (currentTabItem.value === enum_tab_type.scan) return openScanner()
  const shown = () => getState().bottomTabModel.currentTabItem
  const before = shown()
  const show = () => {
    // the driver may have chosen another tab while this one waited for the login
    if (shown() !== before) return
    gotoHomePage()
    getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem } })
  }
  if (forDrivers.includes(currentTabItem.value)) withDriver(show)
  else show()
}

/** Older links of the operator call the main page '/pages/home/index'. */
export const namesMainPage = (target: string) =>
  [pages.main(), '/pages/home/index'].some(path => target.includes(path.slice(1)))

export function openTarget(uri?: string, params?: string) {
  if (!uri) return
  const target = params ? `${uri}${uri.includes('?') ? '&' : '?'}${params}` : uri
  if (target.startsWith('http') || !namesMainPage(target)) return openAddress(target)
  const { index, tabIndex, target: part = '', ...others } = readQuery(target.split('?')[1])
  const item = TAB_LIST_3.find(({ value }, place) => String(value) === tabIndex || String(place) === index)
  if (item) return openTab({ ...item, query: { target: part } })
  gotoHomePage(others.rightToken ? enum_tab_type.main : undefined)
  const main = getCurrentPages().find(({ path }) => path === pages.main())
  if (main && others.rightToken) changeQuery(main, others)
}
