import { enum_tab_type } from '@/constants/tabs'
import HomePage from './home/HomePage'
import MyCenter from './mine/MyCenter'
import OrderTab from './orders/OrderTab'
import VipTab from './vip/VipTab'

/** What each tab shows. All come with the start-up script: nobody waits for a tab. */
export const panels = [
  { value: enum_tab_type.main, Panel: HomePage },
  { value: enum_tab_type.vip, Panel: VipTab },
  { value: enum_tab_type.order, Panel: OrderTab },
  { value: enum_tab_type.mine, Panel: MyCenter },
]
