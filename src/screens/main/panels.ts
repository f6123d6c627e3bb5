/*
 * Pairs each tab value with the module that draws it. The home page is imported directly, while
 * the others wait behind import functions.
 */
import { lazyModule } from '@/components/lazy/lazyModule'
import { enum_tab_type } from '@/constants/tabs'
import HomePage from './home/HomePage'

export const panels = [
  { value: enum_tab_type.main, module: { component: HomePage } },
  { value: enum_tab_type.vip, module: lazyModule(() => import('./vip/VipTab')) },
  { value: enum_tab_type.order, module: lazyModule(() => import('./orders/OrderTab')) },
  { value: enum_tab_type.mine, module: lazyModule(() => import('./mine/MyCenter')) },
]
