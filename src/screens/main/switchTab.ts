/*
 * Opens a tab unless the store already has it as the current one.
 */
import type { TabItem } from '@/constants/tabs'
import { openTab } from '@/models/openTarget'
import { getState } from '@/models/storeFactory'

export const switchTab = (item: TabItem) => {
  if (item.value !== getState().bottomTabModel.currentTabItem.value) openTab(item)
}
