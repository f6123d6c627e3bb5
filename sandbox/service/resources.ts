/*
 * Answers which banners, tiles and offers the app shows in a place. The entries are fixed tables,
 * selected by the place's code and the wanted kinds; stations have a list and a route of their
 * own. Both routes send null when there is nothing to show. The home pictures are registered here
 * too, because many entries point to them.
 */
import type { Hono } from 'hono'
import type { SentResource } from '../../src/api/system'
import { answer } from './envelope'
import { addHomePictures } from './homePictures'

/**
 * The numbers are what the app sends in its type parameter, so they can't be renumbered here
 * alone.
 */
const Kind = { gift: 2, tile: 3, station: 5, header: 6, clubStrip: 7, club: 8, strip: 9, top: 10, banner: 11 }

const drawn = (name: string) => `/home/pictures/${name}.svg`

/**
 * isJump is derived from the address, so the two can't disagree: an entry without an address is
 * shown but leads nowhere.
 */
function placed(resourceId: number, type: number, name: string, pictureUrl: string, jumpKeyWord?: string) {
  return { type, resourceId, name, pictureUrl, isJump: !!jumpKeyWord, jumpKeyWord } satisfies SentResource
}

/**
 * A function, because the same banner appears in several lists and needs another id, and for
 * stations another kind, in each.
 */
const member = (id: number, kind: number) =>
  placed(id, kind, '会员洗车更划算', '/wash/banners/member.svg', '/subPackageMycenter/pages/memberCenter/index')
const vacuum = (id: number, kind: number) => placed(id, kind, '洗完再吸尘', '/wash/banners/vacuum.svg')

const MALL = '/subPackageMall/pages'
/**
 * Shared by the strip and the club tile, so that both open the same product.
 */
const MONTHLY_CARD = `${MALL}/mail/productDetail/index?productCode=1-MONTH`

/** By the code of the place. */
const resources: Record<string, SentResource[]> = {
  1: [
    placed(101, Kind.header, '全自动洗车', drawn('banner'), '/subPackageOrder/pages/introductionServiceFeatures'),
    placed(102, Kind.strip, '畅洗月卡', drawn('strip'), MONTHLY_CARD),
    placed(103, Kind.tile, '省心购', drawn('shop'), `${MALL}/mail/index`),
    placed(104, Kind.tile, '智能加油', drawn('fuel'), '/subPackageHalvo/pages/hvList/index'),
    placed(105, Kind.tile, '礼品卡', drawn('giftCard'), `${MALL}/giftBuy/index`),
    placed(106, Kind.tile, '好友助力', drawn('friends'), '/subPackageActivity/pages/inviteNewer/index'),
    placed(107, Kind.top, '周末洗车日', drawn('weekend'), '/subPackageActivity/pages/activityList/index'),
    placed(108, Kind.club, '会员权益', drawn('rights'), '/subPackageMycenter/pages/memberCenter/index'),
    placed(109, Kind.club, '泡泡兑换', drawn('bubbles'), '/pages/home/index?index=1&target=goods'),
    placed(110, Kind.club, '畅洗月卡', drawn('monthly'), MONTHLY_CARD),
    placed(111, Kind.gift, '水蜡精洗三次券', drawn('wax'), `${MALL}/mail/index?target=coupon`),
    placed(112, Kind.gift, '全家洗车礼包', drawn('family'), `${MALL}/giftBuy/index`),
    placed(113, Kind.gift, '快洗五次券', drawn('fast'), `${MALL}/mail/index?target=coupon`),
    placed(
      114,
      Kind.clubStrip,
      '好友助力',
      '/club/banners/invite-strip.svg',
      '/subPackageActivity/pages/inviteNewer/index',
    ),
  ],
  5: [
    member(501, Kind.banner),
    vacuum(502, Kind.banner),
    placed(503, Kind.banner, '把洗车送给朋友', '/pictures/gifts/newCar-banner.svg', `${MALL}/giftBuy/index`),
  ],
  6: [member(601, Kind.banner)],
}

/**
 * Not part of the table above, since this list is chosen by station and not by place.
 */
const ofStations = [member(701, Kind.station), vacuum(702, Kind.station)]

export function addResources(app: Hono) {
  const path = '/activity/api/app/resource/getActivityResourceList'
  app.get(path, context => {
    const { position = '', type = '' } = context.req.query()
    // Several kinds can be asked for at once: position 1 with type "3,10" gives the four tiles 103
    // to 106 and then 107. The order is the table's, not that of the request.
    const kinds = type.split(',').map(Number)
    const found = (resources[position] ?? []).filter(resource => kinds.includes(Number(resource.type)))
    return answer(context, found.length ? found : null)
  })
  // Only the presence of factoryId matters; each station gets the same two banners.
  app.get(`${path}WithFactoryLimit`, context => answer(context, context.req.query('factoryId') ? ofStations : null))
  addHomePictures(app)
}
