/*
 * Lists the app's pages as functions that make their addresses. Each leaf of `pages` comes from
 * `page`, which ties a path to the type of its query; a call of the leaf hands the path and the
 * values to `pageAddress`. The compiler therefore checks the names and types of the parameters
 * wherever a page is opened, but nothing here checks them at run time.
 */
import { pageAddress, type Query } from '@/utils/query'

/**
 * Accepts ids in either form, so callers needn't convert them before they build an address.
 */
type Id = number | string

/**
 * Takes the path first and the values in a second call, so that a leaf of `pages` is itself a
 * function. The conditional type decides whether the argument may be left out: if
 * `Partial<Values>` still fits `Values`, no field is required. So `pages.login()` compiles, while
 * `pages.stations.station()` doesn't, because `factoryId` is required. One required field is
 * enough: `pages.web` needs its argument for `webUrl`, although `title` is optional. Without a
 * type argument no field is required either, and `pages.scanner()` passes `undefined` on to
 * `pageAddress`.
 */
const page =
  <Values extends Query = Record<never, never>>(path: string) =>
  (...[values]: Partial<Values> extends Values ? [values?: Values] : [values: Values]) =>
    pageAddress(path, values)

/**
 * Its required `orderId` makes the argument required in every intersection: `Order & Machine`
 * accepts `{ orderId: 5 }`, but not an empty call.
 */
type Order = { orderId: Id }
/**
 * Adds `deviceNo` to an intersection without requiring it; alone, as in `inBay.confirm`, it lets
 * the page open without values.
 */
type Machine = { deviceNo?: Id }
/**
 * With all fields optional, `recovery.sendHome()` compiles, so that page can be opened without an
 * order or a station.
 */
type Recovery = { orderId?: Id; factoryId?: Id; refundWay?: string }
/**
 * Shared by pages of the gantry and the tunnel, which can be opened before the station is known.
 */
type Visit = { factoryId?: Id; source?: string }

/**
 * The groups follow the service and not the folders: `refuelling` also has pages from
 * `subPackageMycenter`, and `mall.order` lies in `subPackageOrder`, so a group can't be told from
 * a path. The compiler finds each use of a renamed leaf, but a path is a plain string to it, and a
 * mistyped one still compiles. The names in the type arguments are the parameter names that reach
 * `pageAddress`, so renaming one changes what the opened page is given. Their case counts as well:
 * `tunnel.quit` takes `factoryID`, the station pages `factoryId`.
 */
export const pages = {
  main: page<{ index?: number; rightToken?: string; invitePhone?: string }>('/pages/index/index'),
  login: page<{ loginType?: Id; source?: string }>('/pages/login/login'),
  scanner: page('/pages/scan/scanScreen'),
  web: page<{ title?: string; webUrl: string }>('/pages/webview/index'),
  bankCheck: page<{ webUrl?: string }>('/pages/webview/ccbWebView'),

  stations: {
    nearby: page<{
      /**
       * Has the type `true` and not `boolean`, so a caller leaves the key out instead of passing
       * `false`. Compare `showBtn` of `gantry.unfitCars`, which must be given either way.
       */
      coupon?: true
      washSmooth?: true
      f_ticket_id?: Id
      templateId?: Id
      /**
       * Takes only a string, unlike the ids beside it: a number must be converted first.
       */
      smoothId?: string
      useType?: number
      ticketScreenType?: Id
    }>('/pages/homepage/mapNav'),
    map: page('/subPackageMap/pages/map/index'),
    queues: page('/subPackageFactory/pages/factoryList/index'),
    favourites: page('/subPackageFactory/pages/favoriteList/index'),
    station: page<{ factoryId: Id }>('/subPackageFactory/pages/factoryDetail/index'),
    wayThere: page<{ factoryId: Id }>('/subPackageFactory/pages/factoryNavigation'),
  },
  gantry: {
    unfitCars: page<{ from?: string; mode?: string; showBtn: boolean; factoryName?: string; backParams?: string }>(
      '/subPackageAutowashOld/notSupport',
    ),
    ready: page<{ btnText: string; isBack: boolean }>('/subPackageNormalWash/pages/washReady/index'),
    start: page<Visit>('/subPackageNormalWash/pages/startService'),
    confirm: page<Visit & { modeId?: Id }>('/subPackageNormalWash/pages/washSure/index'),
  },
  tunnel: {
    code: page<Visit>('/subPackageAutowash/pages/index'),
    wash: page<Visit>('/subPackageAutowashTunelMicro/pages/index'),
    quit: page<{ factoryNo?: Id; factoryID?: Id; backParams: string }>('/subPackageAutowashTunelMicro/pages/quit'),
  },
  inBay: {
    order: page<Machine & { type?: string }>('/subPackageAutowash/pages/washA0/index'),
    parking: page<Machine & { type?: string }>('/subPackageAutowash/pages/washA02/index'),
    confirm: page<Machine>('/subPackageAutowash/pages/washA0Sure/index'),
    notStarted: page<Order & Machine>('/subPackageAutowash/pages/washA0Error/index'),
    timed: page<Order & Machine>('/subPackageAutowash/pages/washA0Serve/index'),
    guided: page<Order & Machine>('/subPackageAutowash/pages/washA0Serve2/index'),
    robot: page<Order & Machine & { modeId?: Id }>('/subPackageAutowash/pages/washA0Serve3/index'),
  },
  rentedBay: {
    gate: page<{ stationId?: Id }>('/subPackageKestro/pages/selfWashReady/selfWashReady'),
    confirm: page<{ stationId: Id }>('/subPackageKestro/pages/selfWashConfirm/selfWashConfirm'),
    inUse: page<{ stationId: Id } & Order>('/subPackageKestro/pages/selfWash/selfWash'),
    areaWash: page<{ stationId: Id } & Order>('/subPackageKestro/pages/selfWashPart/selfWashPart'),
    order: page<Order>('/subPackageKestro/pages/kestroOrderDetail/kestroOrderDetail'),
    rating: page<Order>('/subPackageKestro/pages/kestroOrderComment/kestroOrderComment'),
  },
  recovery: {
    offer: page<{ orderId?: Id } & Machine>('/subPackageReset/pages/resetTip/index'),
    checklist: page<{ orderId?: Id } & Machine>('/subPackageReset/pages/notReset'),
    sendHome: page<Recovery>('/subPackageReset/pages/resetSpecial'),
    result: page<Recovery & { resultType?: '0'; hotLine?: string }>('/subPackageReset/pages/resetSpecialSuccess'),
    terms: page('/subPackageReset/pages/agreementDetail'),
    alarmLine: page<{ factoryId?: Id }>('/subPackageReset/pages/safe/zone1'),
    alarm: page<{ factoryId?: Id }>('/subPackageReset/pages/safe/zone2'),
  },
  refuelling: {
    stores: page('/subPackageHalvo/pages/hvList/index'),
    parking: page<{ stationId?: Id }>('/subPackageHalvo/pages/hvGuide/hvGuide'),
    order: page<{ stationId: Id }>('/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect'),
    progress: page<Order & { stationId: Id }>('/subPackageHalvo/pages/hvRefuel/hvRefuel'),
    receipt: page<Order>('/subPackageHalvo/pages/hvOrderDetail/hvOrderDetail'),
    store: page<{ storeId: Id }>('/subPackageHalvo/pages/hvStationDetail/hvStationDetail'),
    car: page<{ stationId: Id }>('/subPackageMycenter/pages/carInfo/carInfo'),
    carModel: page('/subPackageMycenter/pages/carSelect/carSelect'),
  },
  orders: {
    running: page<{ service?: true } & Order>('/subPackageOrder/pages/index'),
    complete: page<Order>('/subPackageOrder/pages/complete/index'),
    cancelled: page<Order>('/subPackageOrder/pages/cancel/index'),
    evaluate: page<Order & { isModify: boolean }>('/subPackageOrder/pages/microEvaluate'),
    attention: page<{ machineType: string }>('/subPackageOrder/pages/washAttention'),
    features: page('/subPackageOrder/pages/introductionServiceFeatures'),
    agreement: page<Order>('/subPackageOrder/pages/microAgreementSign'),
  },
  mall: {
    shelf: page<{ target?: 'coupon' }>('/subPackageMall/pages/mail/index'),
    product: page<{ productCode?: string; shrareId?: string }>('/subPackageMall/pages/mail/productDetail/index'),
    ownGoods: page<{ productCode?: string; shrareId?: string }>('/subPackageMall/pages/goodsDetailSelf/index'),
    order: page<{ id: Id }>('/subPackageOrder/pages/cardCoupon/index'),
  },
  gifts: {
    buy: page('/subPackageMall/pages/giftBuy/index'),
    covers: page('/subPackageMall/pages/giftCover/index'),
    pay: page('/subPackageMall/pages/giftPay/index'),
    give: page<Order>('/subPackageMall/pages/giftGive/index'),
    open: page<Order>('/subPackageMall/pages/giftOpen/index'),
    success: page<Order>('/subPackageMall/pages/giftSuccess/index'),
    order: page<{ orderId?: Id }>('/subPackageOrder/pages/giftGive/index'),
  },
  club: {
    level: page('/subPackageMycenter/pages/memberCenter/index'),
    levelRight: page<{ id: Id }>('/subPackageMycenter/pages/memberDetail/index'),
    monthlyCard: page('/subPackageMycenter/pages/monthlyCard/index'),
    rights: page<{ type: 1 | 2 }>('/subPackageMycenter/pages/rightList/index'),
    right: page<{ rightId: Id }>('/subPackageMycenter/pages/rightDetail/index'),
    activities: page('/subPackageActivity/pages/activityList/index'),
    invite: page<{ userId?: Id; inviteId?: Id }>('/subPackageActivity/pages/inviteNewer/index'),
  },
  care: {
    feedback: page('/pages/feedback/index'),
    feedbackAnswer: page<{ feedbackId: Id }>('/pages/feedback/detail/index'),
    messages: page('/subPackageMycenter/pages/messageCenter/messageList'),
    invoice: page('/subPackageMycenter/pages/openInvoice/index'),
  },
  account: {
    bindPhone: page<{ unionId: string; loginType?: string }>('/pages/login/phoneBind'),
    confirmPhone: page<{ phone: string; unionId?: string; loginType?: string }>('/pages/login/smsVerification'),
    info: page('/subPackageMycenter/pages/info'),
    editInfo: page<{ type: string }>('/subPackageMycenter/pages/infoEdit'),
    logOff: page('/subPackageMycenter/logoff/index'),
    coupons: page('/subPackageAccount/pages/mycoupons'),
    couponHelp: page('/subPackageAccount/pages/couponsInstructions'),
    settings: page('/subPackageSetting/pages/setting'),
    privacy: page('/subPackageSetting/pages/privacySetting'),
    notifications: page('/subPackageSetting/pages/notificationSetting'),
    agreement: page('/subPackageMycenter/pages/agreement'),
    aboutUs: page('/subPackageMycenter/pages/aboutUs'),
    license: page('/subPackageMycenter/pages/license'),
  },
}
