import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import { enum_tab_type } from '@/constants/tabs'

/** What each tab shows. */
export const panels: Partial<Record<enum_tab_type, LazyModule>> = {
  [enum_tab_type.vip]: lazyModule(() => import('./vip/VipTab')),
  [enum_tab_type.mine]: lazyModule(() => import('./mine/MyCenter')),
}
