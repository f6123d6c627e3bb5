import type { Hono } from 'hono'
import type { ActivityResource } from '../../src/api/system'
import { answer } from './envelope'

const BANNER = 11
const CLUB_BANNER = 7

/** Pictures with links that the operator has placed, by the place's code. */
const resources: Record<string, ActivityResource[]> = {
  1: [
    {
      type: CLUB_BANNER,
      resourceId: 101,
      name: '好友助力',
      pictureUrl: '/club/banners/invite-strip.svg',
      isJump: true,
      jumpKeyWord: '/subPackageActivity/pages/inviteNewer/index',
    },
  ],
  5: [
    {
      type: BANNER,
      resourceId: 501,
      name: '会员洗车更划算',
      pictureUrl: '/wash/banners/member.svg',
      isJump: true,
      jumpKeyWord: '/subPackageMycenter/pages/memberCenter/index',
    },
    { type: BANNER, resourceId: 502, name: '洗完再吸尘', pictureUrl: '/wash/banners/vacuum.svg', isJump: false },
    {
      type: BANNER,
      resourceId: 503,
      name: '把洗车送给朋友',
      pictureUrl: '/pictures/gifts/newCar-banner.svg',
      isJump: true,
      jumpKeyWord: '/subPackageMall/pages/giftBuy/index',
    },
  ],
  6: [
    {
      type: BANNER,
      resourceId: 601,
      name: '会员洗车更划算',
      pictureUrl: '/wash/banners/member.svg',
      isJump: true,
      jumpKeyWord: '/subPackageMycenter/pages/memberCenter/index',
    },
  ],
}

export function addResources(app: Hono) {
  app.get('/activity/api/app/resource/getActivityResourceList', context => {
    const { position = '', type = '' } = context.req.query()
    const kinds = type.split(',').map(Number)
    return answer(
      context,
      (resources[position] ?? []).filter(resource => kinds.includes(resource.type)),
    )
  })
}
