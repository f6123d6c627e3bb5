import type { TabItem } from '@/constants/tabs'
import { openTab } from '@/models/openTarget'
import { getState } from '@/models/storeFactory'

/** What a tap on the bar does; the tab that is shown stays as it is. */
export const switchTab = (item: TabItem) => {
  if (item.value !== getState().bottomTabModel.currentTabItem.value) openTab(item)
}
