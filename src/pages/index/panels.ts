import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import { enum_tab_type } from '@/constants/tabs'
import HomePage from './home/HomePage'

/** What each tab shows. */
export const panels: Partial<Record<enum_tab_type, LazyModule>> = {
  // comes with the start-up script: it is what nearly everybody sees first
  [enum_tab_type.main]: { component: HomePage },
  [enum_tab_type.vip]: lazyModule(() => import('./vip/VipTab')),
  [enum_tab_type.order]: lazyModule(() => import('./orders/OrderTab')),
  [enum_tab_type.mine]: lazyModule(() => import('./mine/MyCenter')),
}
