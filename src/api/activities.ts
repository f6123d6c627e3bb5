/*
 * Describes the activity endpoints: banners and popups, the lottery, invitations of friends, and
 * the bank's application pages. Each record lists the fields of an answer with a reader for each,
 * and from it come two types, one for what the service sends and one for what the app gets. Where
 * an answer needs converting, reading joins an endpoint to such a record; withFixed adds query
 * fields that are the same in every call, so callers don't pass them.
 */
import type { enum_position } from '@/constants/app'
import { couponWorth } from './coupons'
import { get, ORDER, post } from './endpoint'
import { asSent, code, flag, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id, Position } from './records'
import { withFixed } from './withFixed'

/**
 * Shared by banners and campaigns: a field added here appears in both.
 */
const bannerFields = {
  resourceId: asSent<Id>,
  name: text,
  pictureUrl: picture,
  isJump: flag,
  /** The address of a web page, or of a page or tab of the app. */
  jumpKeyWord: text,
}
/**
 * Sent<typeof banner> is the shape before reading, ReturnType the shape after it. Both follow from
 * the record, so a changed field needs changing only once.
 */
const banner = record(bannerFields)
export type SentBanner = Sent<typeof banner>
export type IBannerResource = ReturnType<typeof banner>

const campaign = record({ ...bannerFields, ticketPackageCode: text })
export type SentCampaign = Sent<typeof campaign>
export type Campaign = ReturnType<typeof campaign>

const activity = record({ activityId: asSent<Id>, description: text, logoUrl: picture })
export type SentActivity = Sent<typeof activity>
export type IInviteActivity = ReturnType<typeof activity>

/**
 * Coupon as the service sends it. The type and its two parameters mean something only together, so
 * readInviteCoupon turns them into one worth.
 */
const inviteCoupon = record({
  ticketType: text,
  ticketParam1: text,
  ticketParam2: text,
  useTimeDTO: maybe(record({ effectNum: number })),
})
export type SentInviteCoupon = Sent<typeof inviteCoupon>

interface InviteCoupon {
  worth: ReturnType<typeof couponWorth>
  days?: number
}

/**
 * Reads the fields first, then reshapes them. An effectNum of 7 gives days: 7; without useTimeDTO,
 * days is undefined.
 */
const readInviteCoupon = (sent: SentInviteCoupon): InviteCoupon => {
  const { ticketType, ticketParam1, ticketParam2, useTimeDTO } = inviteCoupon(sent)
  return { worth: couponWorth(ticketType, ticketParam1, ticketParam2), days: useTimeDTO?.effectNum }
}

/**
 * readInviteCoupon is a plain function, yet serves as a reader in a list just like a record does.
 */
const inviteReward = record({ ticketTemplateDetailVOList: list(readInviteCoupon), endTime: moment })
export type InviteReward = ReturnType<typeof inviteReward>

/**
 * Either reward may be missing, so callers must check inviteReward and invitedReward before use.
 */
const invitePrizes = record({
  /** Only friends who haven't washed for more than this number of days may help. */
  dayNum: number,
  userNum: number,
  inviteReward: maybe(inviteReward),
  invitedReward: maybe(inviteReward),
})
export type SentInvitePrizes = Sent<typeof invitePrizes>
export type IInvitePrizes = ReturnType<typeof invitePrizes>

/**
 * Value and type share one name: the object gives the numbers at run time, the type allows only 1
 * or 2.
 */
export const enum_invite_status = { running: 1, complete: 2 } as const
export type enum_invite_status = (typeof enum_invite_status)[keyof typeof enum_invite_status]

/**
 * Shared by the calls that fetch the latest invitation, create one or look one up by id, so all
 * three give the same shape.
 */
const inviteRecord = record({
  inviteId: asSent<Id>,
  userVOS: list(record({ id: asSent<Id> })),
  status: code<enum_invite_status>(),
  /** Negative once the invitation has expired. */
  expireTime: number,
  endTime: moment,
})
export type SentInviteRecord = Sent<typeof inviteRecord>
export type IInviteRecord = ReturnType<typeof inviteRecord>

interface ResourceQuery extends Position {
  position: enum_position
}

const PHONE_APP = { platform: 1 }

/**
 * One campaign at most, whereas the banner call below returns a list for the same kind of query.
 */
export const getPopupApi = reading(
  withFixed<ResourceQuery, SentCampaign | null>(get('/activity/api/app/resource/getPopup'), PHONE_APP),
  campaign,
)

export const getBannerListApi = reading(
  withFixed<ResourceQuery, SentBanner[] | null>(get('/activity/api/app/resource/getBannerList'), PHONE_APP),
  list(banner),
)

/**
 * Has no reader: the ids reach the caller just as the service sends them, and so may be null.
 */
export const getActivitySite19 = get<{ groupId: Id }, Id[] | null>('/activity/businessGroup/getRelationIdList')

export const getInviteActivity = reading(
  get<{ type: 'LOTTERY' | 'INVITE' }, SentActivity[] | null>('/activity/api/app/activity/listByType'),
  list(activity),
)

const lotteryPrize = record({ prizePic: picture })

/**
 * A draw is sent as a POST with businessType already filled in; the caller gives only the
 * activity, and of the prize only the picture is read.
 */
export const lotteryApi = reading(
  withFixed<{ activityId: Id }, Sent<typeof lotteryPrize> | null>(
    post('/activity/activityPrizeReceiveRecord/lottery', ORDER),
    { businessType: 'LOTTERY' },
  ),
  lotteryPrize,
)

/**
 * The query type is void, so it's called without arguments; the type field is still sent, but
 * empty.
 */
export const getInviteCoupons = reading(
  withFixed<void, SentInvitePrizes | null>(get('/activity/inviteInfo/getInvitePrizesList'), { type: '' }),
  invitePrizes,
)

export const getInviteHistory = reading(
  get<{ userId: Id }, SentInviteRecord | null>('/activity/inviteInfo/getLatestInviteRecord'),
  inviteRecord,
)

export const getInviteCreate = reading(
  post<{ userId: Id; activityId: Id }, SentInviteRecord | null>('/activity/inviteInfo/createInviteInfo'),
  inviteRecord,
)

export const getInviteUser = reading(
  get<{ inviteId: Id }, SentInviteRecord | null>('/activity/inviteInfo/getInviteInfoById'),
  inviteRecord,
)

/**
 * Gives the invitation's id only and declares no answer type; the same holds for joining below.
 */
export const getJudgeInvite = get<{ inviteId: Id }>('/activity/inviteInfo/checkUserJoinCondition')

export const getjoinInvite = post<{ inviteId: Id }>('/activity/inviteInfo/joinInvite')

/**
 * The answer is the address of a web page as a bare string, or null; the next call has the same
 * form.
 */
export const getCiticBankApply = get<{ mobile: string }, string | null>('/third/citic/getApplyH5Url')

export const getCiticBankDetail = get<{ mobile: string }, string | null>('/third/citic/getLandingH5Url')
