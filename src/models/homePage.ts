/*
 * Leads back to the main page from anywhere and can choose its tab.
 */
import { pages } from '@/constants/pages'
import { enum_tab_type, ORDER_TAB_ITEM, TAB_LIST } from '@/constants/tabs'
import { navigateBack, navigateTo, setNavigationBarColor } from '@/platform/navigation'
import { getCurrentPages } from '@/platform/pageStack'
import { getDispatch, getState } from './storeFactory'

const darkOnLight = { frontColor: '#000000', backgroundColor: '#ffffff' }
const lightOnDark = { frontColor: '#ffffff', backgroundColor: '#000000' }

function closeOthers() {
  const open = getCurrentPages()
  // The number of pages above the main page: 2 for main, map, order. If main isn't open, findIndex
  // gives -1 and the result equals the length.
  const above = open.length - 1 - open.findIndex(({ path }) => path === pages.main())
  if (above === open.length) navigateTo(pages.main())
  else if (above) navigateBack({ delta: above })
}

export function gotoHomePage(tab?: enum_tab_type) {
  closeOthers()
  const currentTabItem = [...TAB_LIST, ORDER_TAB_ITEM].find(({ value }) => value === tab)
  if (currentTabItem) getDispatch()({ type: 'bottomTabModel/changeTab', payload: { currentTabItem } })
  const { value } = getState().bottomTabModel.currentTabItem
  // Has to follow changeTab, which sets other colours for some tabs, such as vip; the later call
  // decides.
  setNavigationBarColor(value === enum_tab_type.main ? darkOnLight : lightOnDark)
}
