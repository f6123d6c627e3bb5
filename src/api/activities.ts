import type { enum_position } from '@/constants/app'
import { get, post } from './endpoint'
import { withPictures } from './pictures'
import type { Id, Numeric, Position } from './records'
import type { ActivityResource } from './system'
import { withFixed } from './withFixed'

export type IBannerResource = Omit<ActivityResource, 'type'>

/** A picture over a screen; a tap claims its coupons, if there are any, and follows its link. */
export interface Campaign extends IBannerResource {
  ticketPackageCode?: string
}

export interface IInviteActivity {
  activityId: Id
  description: string
  logoUrl: string
}

export interface IInviteCouponTemplate {
  ticketType: Numeric
  ticketParam1?: Numeric
  useTimeDTO?: { effectNum?: number }
}

export interface InviteReward {
  ticketTemplateDetailVOList: IInviteCouponTemplate[]
  endTime?: string
}

export interface IInvitePrizes {
  /** A friend who hasn't washed for more than these days may help. */
  dayNum: number
  /** Helpers needed. */
  userNum: number
  inviteReward: InviteReward
  invitedReward: InviteReward
}

export interface IInviteRecord {
  inviteId: Id
  /** The helpers. */
  userVOS?: { id: Id }[] | null
  /** 1 running, 2 complete. */
  status: number
  /** Below 0 once the time is over. */
  expireTime: number
  endTime?: string
}

interface ResourceQuery extends Position {
  position: enum_position
}

const PHONE_APP = { platform: 1 }

export const getPopupApi = withPictures(
  withFixed<ResourceQuery, Campaign | null>(get('/activity/api/app/resource/getPopup'), PHONE_APP),
)

export const getBannerListApi = withPictures(
  withFixed<ResourceQuery, IBannerResource[] | null>(get('/activity/api/app/resource/getBannerList'), PHONE_APP),
)

/** The stations of a group. */
export const getActivitySite19 = get<{ groupId: Id }, Id[] | null>('/activity/businessGroup/getRelationIdList')

export const getInviteActivity = withPictures(
  get<{ type: 'LOTTERY' | 'INVITE' }, IInviteActivity[] | null>('/activity/api/app/activity/listByType'),
)

export const lotteryApi = withPictures(
  withFixed<{ activityId: Id }, { prizePic: string } | null>(post('/activity/activityPrizeReceiveRecord/lottery'), {
    businessType: 'LOTTERY',
  }),
)

export const getInviteCoupons = withFixed<void, IInvitePrizes | null>(get('/activity/inviteInfo/getInvitePrizesList'), {
  type: '',
})

export const getInviteHistory = get<{ userId: Id }, IInviteRecord | null>('/activity/inviteInfo/getLatestInviteRecord')

export const getInviteCreate = post<{ userId: Id; activityId: Id }, IInviteRecord | null>(
  '/activity/inviteInfo/createInviteInfo',
)

export const getInviteUser = get<{ inviteId: Id }, IInviteRecord | null>('/activity/inviteInfo/getInviteInfoById')

/** Code 200: the driver may help. */
export const getJudgeInvite = get<{ inviteId: Id }>('/activity/inviteInfo/checkUserJoinCondition')

export const getjoinInvite = post<{ inviteId: Id }>('/activity/inviteInfo/joinInvite')

/** The bank's page to apply for its card. */
export const getCiticBankApply = get<{ mobile: string }, string | null>('/third/citic/getApplyH5Url')

export const getCiticBankDetail = get<{ mobile: string }, string | null>('/third/citic/getLandingH5Url')
