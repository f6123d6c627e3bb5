/*
 * Defines the tabs as constant items and arranges them in two lists. An item keeps its number from
 * `enum_tab_type` in whichever list it stands. In `TAB_LIST` that number is also the position; in
 * `TAB_LIST_3` it isn't, so there the two must not be mixed: the VIP tab has number 3 but position
 * 1.
 */
import { asset, oldAsset } from './files'

/**
 * The numbers 0 to 4 double as positions in `TAB_LIST`, so they can't be changed without
 * reordering it.
 */
export const enum_tab_type = { main: 0, map: 1, scan: 2, vip: 3, mine: 4, activity: 5, order: 6 } as const
export type enum_tab_type = (typeof enum_tab_type)[keyof typeof enum_tab_type]

export interface TabItem {
  title: string
  value: enum_tab_type
  name: string
  tip?: string
  img: string
  selectedImg: string
  query?: { target: string }
}

export const MAIN_TAB_ITEM: TabItem = {
  title: '主页',
  value: enum_tab_type.main,
  name: 'Main',
  tip: 'home',
  img: asset('/carwash/v4/home/tabHome.png?a=1'),
  selectedImg: asset('/carwash/v4/home/tabHomeActive.png?a=1'),
}

export const VIP_TAB_ITEM: TabItem = {
  title: 'Vel会员',
  value: enum_tab_type.vip,
  name: 'Vip',
  tip: 'vip',
  img: asset('/carwash/v4/home/tabVip.png?a=1'),
  selectedImg: asset('/carwash/v4/home/tabVipActive.png?a=1'),
}

/**
 * Both pictures are the same file, so the icon looks alike whether or not the tab is selected.
 */
const SCAN_TAB_ITEM: TabItem = {
  title: '扫一扫',
  value: enum_tab_type.scan,
  name: 'ScanScreen',
  img: asset('/carwash/homepage/tab/icon_tab_scan@2x.png'),
  selectedImg: asset('/carwash/homepage/tab/icon_tab_scan@2x.png'),
}

const MAP_TAB_ITEM: TabItem = {
  title: '地图',
  value: enum_tab_type.map,
  name: 'Map',
  img: oldAsset('/static-web-new/wechat/images/homepage/tab/tab_logo_map.png'),
  selectedImg: oldAsset('/static-web-new/wechat/images/homepage/tab/tab_logo_map_check.png'),
}

const MINE_TAB_ITEM: TabItem = {
  title: '我的',
  value: enum_tab_type.mine,
  name: 'MyCenter',
  tip: 'mine',
  img: asset('/carwash/v4/home/tabMine.png?a=1'),
  selectedImg: asset('/carwash/v4/home/tabMineActive.png?a=1'),
}

/**
 * Has the same number as `SCAN_TAB_ITEM`, so a search by `value` finds whichever of the two the
 * list holds.
 */
const SCAN_TAB_ITEM_2: TabItem = {
  title: '扫一扫',
  value: enum_tab_type.scan,
  name: 'ScanScreen',
  tip: 'scan',
  img: oldAsset('/static-web-new/wechat/images-new/home/bottom_tab_scan_noVideo.png'),
  selectedImg: oldAsset('/static-web-new/wechat/images-new/home/bottom_tab_scan.png'),
}

/**
 * Its number 6 lies beyond the end of `TAB_LIST_3`, where it stands at position 3.
 */
export const ORDER_TAB_ITEM: TabItem = {
  title: '订单',
  value: enum_tab_type.order,
  name: 'order',
  tip: 'order',
  img: asset('/carwash/v4/home/tabOrder.png?a=1'),
  selectedImg: asset('/carwash/v4/home/tabOrderActive.png?a=1'),
}

/**
 * The order is fixed by the numbers: `TAB_LIST[enum_tab_type.vip]` gives the VIP tab.
 */
export const TAB_LIST: readonly TabItem[] = [MAIN_TAB_ITEM, MAP_TAB_ITEM, SCAN_TAB_ITEM, VIP_TAB_ITEM, MINE_TAB_ITEM]

/** Messages and banners name a tab by its position in this list. */
export const TAB_LIST_3: readonly TabItem[] = [
  MAIN_TAB_ITEM,
  VIP_TAB_ITEM,
  SCAN_TAB_ITEM_2,
  ORDER_TAB_ITEM,
  MINE_TAB_ITEM,
]
