/*
 * Ties each page's address to its screen and its settings, and turns old addresses into present
 * ones. The table feeds pageRegistry, which builds one entry for each row in the same order and
 * throws while it loads if a row names a screen that has no .page.tsx file under src/screens. The
 * other half, presentAddress, is handed to startPageStack before findPage looks up the first page
 * by its exact path. A new page therefore needs a row, and a page that moves also needs an entry
 * in oldAddresses if its old links should still open it.
 */
import { pages } from '@/constants/pages'
import { pageAddress, readQuery } from '@/utils/query'

/**
 * Each setting is optional, and a row may leave out the whole object: pageRegistry then puts {} in
 * its place, so code that reads a setting finds undefined and not a missing config. A flag that is
 * left out counts as false, as in holdsMachine, which turns undefined into false with !!. These
 * values belong to the address. What a single open page sets itself, such as its title or colours,
 * is kept in Page and wins in PageHeaderBar.
 */
export interface PageConfig {
  /**
   * Shown by PageHeaderBar unless the page has set its own title. If this is missing or empty too,
   * titleOf falls back to the app's name, as it does for '/subPackageReset/pages/reset' as long as
   * that page sets none.
   */
  title?: string
  /**
   * A row may have a title all the same, as '/pages/scan/scanScreen' does, so a title doesn't mean
   * that this is off.
   */
  ownHeader?: boolean
  noScroll?: boolean
  /**
   * Background of the header bar, '#f5f5f5' if neither the page nor the row gives one.
   * PageHeaderBar also draws a shadow of 1px with it, so the value must be a plain colour: a
   * gradient would make the shadow invalid.
   */
  headerColor?: string
  /**
   * Colour of the title, '#000000' by default. A dark headerColor needs a light one here:
   * '/subPackageOrder/pages/index' pairs '#ffffff' with '#2e3338', on which black would be hard to
   * read.
   */
  textColor?: string
  /**
   * CSS font weight of the title. If it is left out, the inline style sets nothing and the
   * stylesheet decides; '/subPackageFactory/pages/factoryList/index' asks for a light 300.
   */
  titleWeight?: number
  /**
   * Separate from headerColor: PageHeaderBar doesn't read it, so a row that wants to change both
   * has to set both, as '/subPackageFactory/pages/factoryList/index' does.
   */
  background?: string
  forDrivers?: boolean
  /** A machine may be moving: nothing covers its stop button, and the page also watches it in the background. */
  movesMachine?: boolean
}

/** The pages are loaded in the background in this order. */
export const pageTable: [path: string, screen: string, config?: PageConfig][] = [
  ['/pages/index/index', 'main/main', { ownHeader: true, noScroll: true }],
  ['/pages/homepage/mapNav', 'stations/nearby/nearby', { title: '附近站点', noScroll: true }],
  ['/subPackageMap/pages/map/index', 'stations/map/map', { ownHeader: true, noScroll: true }],
  ['/subPackageAutowashOld/notSupport', 'gantry/unfitCars/unfitCars', { title: '注意事项说明', noScroll: true }],
  [
    '/subPackageOrder/pages/giftGive/index',
    'mall/giftOrder/giftOrder',
    { title: '订单详情', headerColor: '#ffffff', noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageOrder/pages/cardCoupon/index',
    'mall/order/order',
    { title: '订单详情', background: '#f5f5f5', forDrivers: true },
  ],
  ['/pages/login/login', 'account/login/login', { title: '登录', headerColor: '#fff' }],
  ['/pages/login/phoneBind', 'account/login/bindPhone', { title: '绑定手机号' }],
  ['/pages/login/smsVerification', 'account/login/confirmPhone', { title: '短信验证' }],
  ['/subPackageMall/pages/mail/index', 'mall/shelf/shelf', { title: '省心购', noScroll: true }],
  ['/subPackageMall/pages/mail/productDetail/index', 'mall/product/product', { title: '优惠洗', noScroll: true }],
  ['/subPackageMall/pages/giftBuy/index', 'mall/giftBuy/giftBuy', { ownHeader: true, noScroll: true }],
  [
    '/subPackageMall/pages/giftCover/index',
    'mall/giftCover/giftCover',
    { title: '选择卡片', headerColor: '#fff', noScroll: true },
  ],
  ['/subPackageMall/pages/giftPay/index', 'mall/giftPay/giftPay', { ownHeader: true, noScroll: true }],
  [
    '/subPackageMall/pages/giftGive/index',
    'mall/giftGive/giftGive',
    { ownHeader: true, noScroll: true, forDrivers: true },
  ],
  ['/subPackageMall/pages/giftOpen/index', 'mall/giftOpen/giftOpen', { ownHeader: true, noScroll: true }],
  [
    '/subPackageMall/pages/giftSuccess/index',
    'mall/giftSuccess/giftSuccess',
    { ownHeader: true, noScroll: true, forDrivers: true },
  ],
  ['/subPackageMall/pages/goodsDetailSelf/index', 'mall/ownGoods/ownGoods', { ownHeader: true, noScroll: true }],
  ['/pages/webview/index', 'web/web', { title: 'Vandrel智能' }],
  ['/pages/webview/ccbWebView', 'web/ccbWebView', { title: '自动洗车身份验证' }],
  ['/pages/webview/chinaums', 'web/chinaums', { title: '邮储银行支付' }],
  ['/pages/scan/scanScreen', 'scan/scanScreen', { title: '扫一扫', ownHeader: true, noScroll: true }],
  ['/subPackageActivity/pages/citicBank/index', 'club/citicBank/citicBank', { ownHeader: true }],
  [
    '/subPackageActivity/pages/activityList/index',
    'club/activities/activities',
    { title: 'Vel礼悦享生活', noScroll: true },
  ],
  [
    '/subPackageActivity/pages/inviteNewer/index',
    'club/invite/invite',
    { title: '好友助力', noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageAccount/pages/mycoupons',
    'account/coupons/coupons',
    { title: '好礼券', noScroll: true, forDrivers: true },
  ],
  ['/subPackageAccount/pages/couponsInstructions', 'account/coupons/couponHelp', { title: '使用说明' }],
  ['/subPackageAccount/pages/downloadAppHelp', 'account/download/download', { title: '下载APP教程页' }],
  ['/subPackageMycenter/pages/info', 'account/info/info', { title: '我的信息', forDrivers: true }],
  ['/subPackageMycenter/pages/infoEdit', 'account/editInfo/editInfo', { forDrivers: true }],
  ['/subPackageMycenter/pages/openInvoice/index', 'care/invoice/invoice', { title: 'Vandrel智能', forDrivers: true }],
  ['/subPackageMycenter/pages/agreement', 'account/agreement', { title: '服务协议' }],
  ['/subPackageMycenter/pages/aboutUs', 'account/aboutUs', { title: '条款与证照' }],
  ['/subPackageMycenter/pages/license', 'account/license', { title: '营业执照' }],
  [
    '/subPackageMycenter/pages/closingAnAccount',
    'account/closingAnAccount',
    { title: '注销账号', background: '#eae9e9', forDrivers: true },
  ],
  ['/subPackageMycenter/satisfactionSurvey/index', 'care/survey/survey', { title: '满意度调查', noScroll: true }],
  [
    '/subPackageMycenter/pages/memberCenter/index',
    'club/level/level',
    { ownHeader: true, noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageMycenter/pages/memberDetail/index',
    'club/levelRight/levelRight',
    { title: '权益详情', headerColor: '#fff' },
  ],
  ['/subPackageMycenter/pages/rightList/index', 'club/rights/rights', { title: '权益列表', forDrivers: true }],
  [
    '/subPackageMycenter/pages/monthlyCard/index',
    'club/monthlyCard/monthlyCard',
    { ownHeader: true, noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageMycenter/pages/rightDetail/index',
    'club/right/right',
    { ownHeader: true, noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageOrder/pages/index',
    'orders/running/running',
    { headerColor: '#2e3338', textColor: '#ffffff', noScroll: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageOrder/pages/microEvaluate',
    'orders/evaluate/evaluate',
    { title: '服务评价', noScroll: true, movesMachine: true, forDrivers: true },
  ],
  ['/subPackageOrder/pages/washAttention', 'orders/attention', { title: '洗车注意事项' }],
  ['/subPackageOrder/pages/microAgreementSign', 'orders/agreement', { title: '协议签署', forDrivers: true }],
  ['/subPackageOrder/pages/introductionServiceFeatures', 'orders/features'],
  [
    '/subPackageOrder/pages/complete/index',
    'orders/complete/complete',
    { title: '订单已完成', headerColor: '#ffffff', noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageOrder/pages/cancel/index',
    'orders/cancelled/cancelled',
    { headerColor: '#ffffff', noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageAutowash/pages/washA0/index',
    'inBay/order/order',
    { title: 'Vandrel自助洗车', ownHeader: true, noScroll: true },
  ],
  [
    '/subPackageAutowash/pages/washA0Error/index',
    'inBay/notStarted/notStarted',
    { title: '温馨提示', headerColor: '#fff', noScroll: true, forDrivers: true },
  ],
  ['/subPackageAutowash/pages/washA0Sure/index', 'inBay/confirm/confirm', { title: '确认订单', noScroll: true }],
  [
    '/subPackageAutowash/pages/washA0Serve/index',
    'inBay/timed/timed',
    { ownHeader: true, noScroll: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageAutowash/pages/washA0Serve2/index',
    'inBay/guided/guided',
    { title: '自助洗车', ownHeader: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageAutowash/pages/washA0Serve3/index',
    'inBay/robot/robot',
    { ownHeader: true, noScroll: true, movesMachine: true, forDrivers: true },
  ],
  ['/subPackageAutowash/pages/washA02/index', 'inBay/parking/parking', { title: '自助洗车', noScroll: true }],
  ['/subPackageAutowashTunelMicro/pages/index', 'tunnel/tunnel', { title: 'Vandrel智能', noScroll: true }],
  ['/subPackageAutowashTunelMicro/pages/quit', 'tunnel/quit', { title: '不洗了', noScroll: true, movesMachine: true }],
  [
    '/subPackageFactory/pages/favoriteList/index',
    'stations/favourites/favourites',
    { title: '我的收藏', ownHeader: true, noScroll: true, background: '#f5f5f5', forDrivers: true },
  ],
  [
    '/subPackageFactory/pages/factoryList/index',
    'stations/queues/queues',
    { title: '排队实况', headerColor: '#fff', noScroll: true, background: '#f5f5f5', titleWeight: 300 },
  ],
  [
    '/subPackageFactory/pages/factoryDetail/index',
    'stations/station/station',
    { ownHeader: true, noScroll: true, background: '#f5f5f5' },
  ],
  ['/subPackageFactory/pages/factoryNavigation', 'stations/wayThere/wayThere', { title: '站点详情', noScroll: true }],
  ['/subPackageNormalWash/pages/washReady/index', 'gantry/ready/ready', { title: '安全准备' }],
  ['/subPackageNormalWash/pages/washSure/index', 'gantry/confirm/confirm', { title: '确认订单', noScroll: true }],
  ['/subPackageNormalWash/pages/startService', 'gantry/start/start', { noScroll: true }],
  ['/subPackageReset/pages/notReset', 'recovery/checklist', { title: '复位' }],
  ['/subPackageReset/pages/reset', 'recovery/reset/reset', { movesMachine: true }],
  ['/subPackageReset/pages/resetTip/index', 'recovery/offer/offer'],
  ['/subPackageReset/pages/resetSpecial', 'recovery/sendHome', { title: '洗车机复位', movesMachine: true }],
  ['/subPackageReset/pages/resetSpecialSuccess', 'recovery/result'],
  ['/subPackageReset/pages/safe/zone1', 'recovery/alarm/alarmLine'],
  ['/subPackageReset/pages/safe/zone2', 'recovery/alarm/alarm'],
  ['/subPackageReset/pages/agreementDetail', 'recovery/terms'],
  ['/subPackageSetting/pages/setting', 'account/settings/settings', { title: '设置' }],
  ['/subPackageSetting/pages/privacySetting', 'account/settings/privacy', { title: '隐私权限设置' }],
  [
    '/subPackageSetting/pages/notificationSetting',
    'account/settings/notifications',
    { title: '消息设置', forDrivers: true },
  ],
  ['/pages/feedback/index', 'care/feedback/feedback', { title: '意见反馈', background: '#f5f5f5', noScroll: true }],
  ['/pages/feedback/detail/index', 'care/feedback/detail/detail'],
  ['/subPackageMycenter/logoff/index', 'account/logoff/logoff', { title: '注销账号', forDrivers: true }],
  ['/subPackageMycenter/pages/carInfo/carInfo', 'refuelling/car/car', { title: '车辆信息' }],
  [
    '/subPackageMycenter/pages/carSelect/carSelect',
    'refuelling/carModel/carModel',
    { title: '修改车型', noScroll: true },
  ],
  [
    '/subPackageMycenter/pages/messageCenter/messageList',
    'care/messages/messages',
    { title: '消息', ownHeader: true, noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageKestro/pages/selfWashReady/selfWashReady',
    'rentedBay/gate/gate',
    { title: 'Lumo自助洗车', noScroll: true },
  ],
  [
    '/subPackageKestro/pages/selfWashConfirm/selfWashConfirm',
    'rentedBay/confirm/confirm',
    { title: '确认订单', noScroll: true },
  ],
  [
    '/subPackageKestro/pages/selfWash/selfWash',
    'rentedBay/inUse/inUse',
    { title: '自助洗车', ownHeader: true, noScroll: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageKestro/pages/selfWashPart/selfWashPart',
    'rentedBay/areaWash/areaWash',
    { title: 'Lumo自助洗车', noScroll: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageKestro/pages/kestroOrderDetail/kestroOrderDetail',
    'rentedBay/order/order',
    { title: '自助洗车', noScroll: true, forDrivers: true },
  ],
  [
    '/subPackageKestro/pages/kestroOrderComment/kestroOrderComment',
    'rentedBay/rating/rating',
    { title: '用户评价', noScroll: true, forDrivers: true },
  ],
  ['/subPackageHalvo/pages/hvList/index', 'refuelling/stores/stores', { title: '智能加油', noScroll: true }],
  [
    '/subPackageHalvo/pages/hvGuide/hvGuide',
    'refuelling/parking/parking',
    { title: '加油引导', headerColor: '#D1E5EE', noScroll: true },
  ],
  [
    '/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect',
    'refuelling/order/order',
    { title: '设置加油习惯', headerColor: '#D1E5EE', noScroll: true },
  ],
  [
    '/subPackageHalvo/pages/hvOrderDetail/hvOrderDetail',
    'refuelling/receipt/receipt',
    { title: '扫码加油', headerColor: '#1e1e1e', textColor: '#ffffff', forDrivers: true },
  ],
  [
    '/subPackageHalvo/pages/hvRefuel/hvRefuel',
    'refuelling/progress/progress',
    { title: 'Halvo加油', noScroll: true, movesMachine: true, forDrivers: true },
  ],
  [
    '/subPackageHalvo/pages/hvStationDetail/hvStationDetail',
    'refuelling/store/store',
    { title: '站点详情', noScroll: true },
  ],
]

/**
 * The query of an address by name. A name that the link leaves out reads as undefined, so the
 * functions below must be able to hand on values that are missing.
 */
type Values = Record<string, string | undefined>

/** The operator's codes, messages and links still contain these addresses. */
export const oldAddresses: Record<string, ((values: Values) => string) | undefined> = {
  '/': values => pageAddress(pages.main(), values),
  // The key is computed from pages, so it follows when the address there changes. Only factoryId
  // goes on: '/subPackageAutowash/pages/index?factoryId=3401&source=third' becomes
  // '/subPackageAutowashTunelMicro/pages/index?factoryId=3401', and source is dropped. The entries
  // that use pageAddress pass on all values instead.
  [pages.tunnel.code()]: ({ factoryId }) => pages.tunnel.wash({ factoryId }),
  '/pages/autowash/startservice': ({ factoryId }) => pages.gantry.start({ factoryId }),
  '/pages/mail/productDetail/index': values => pageAddress(pages.mall.product(), values),
  // the campaign of this address has ended
  '/pages/active/washTicket/index': values => pageAddress('/subPackageActivity/pages/washTicket/micro', values),
}

/**
 * Gives the address to open for one that may be old. The path alone decides, and the entry's
 * function builds the whole new address from the query's values. '/?tabIndex=4' has the path '/',
 * so it becomes '/pages/index/index?tabIndex=4'; that one has no entry and would come back
 * unchanged if given again. The result isn't looked up a second time, so an entry must name the
 * final address and not another old one.
 */
export function presentAddress(address: string) {
  // Splits at the first question mark only. The group in the pattern keeps the text behind it, and
  // the s flag lets that text contain line breaks, so 'a?b=1?c' gives 'a', 'b=1?c' and an empty
  // rest that is ignored. Without a question mark there is just the path, and query is undefined.
  const [path = '', query] = address.split(/\?(.*)/s)
  // The replacement puts a slash in front if there is none, so 'pages/mail/productDetail/index'
  // finds the same entry as '/pages/mail/productDetail/index'. It serves the lookup only: an
  // address without an entry is returned exactly as it came, query included. In that case ?. skips
  // the call together with readQuery, and ?? picks the address.
  return oldAddresses[path.replace(/^\/?/, '/')]?.(readQuery(query)) ?? address
}
