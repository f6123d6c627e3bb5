/*
 * Keeps the chosen tab and makes the navigation bar match it.
 */
import { enum_tab_type, MAIN_TAB_ITEM, type TabItem } from '@/constants/tabs'
import { setNavigationBarColor, setNavigationBarTitle } from '@/platform/navigation'
import { defineModel } from './storeFactory'

const darkBar: number[] = [enum_tab_type.scan, enum_tab_type.mine]

export const bottomTabModel = defineModel({
  namespace: 'bottomTabModel',
  state: { currentTabItem: MAIN_TAB_ITEM as TabItem },
  reducers: {
    // More than a change of state: the bar's title and colours are set during the dispatch, so a
    // page that has to show them must be on top by then.
    changeTab(_state, { payload }: { payload: { currentTabItem: TabItem } }) {
      const { currentTabItem } = payload
      setNavigationBarTitle({ title: currentTabItem.title })
      setNavigationBarColor(
        darkBar.includes(currentTabItem.value)
          ? { frontColor: '#ffffff', backgroundColor: '#000000' }
          : { frontColor: '#000000', backgroundColor: '#ffffff' },
      )
      return { currentTabItem }
    },
  },
})
