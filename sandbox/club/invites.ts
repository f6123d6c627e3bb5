/*
 * Runs the campaign in which friends help a driver to a coupon. An invitation collects the ids of
 * its helpers, and whether it is complete is worked out from their number whenever it is asked
 * for. Joining goes through find, check and help in that order: the helper is rewarded at once,
 * the starter when the number is reached. The desk switches change the same state and invitations
 * that the routes read, so they act on the next request.
 */
import type { Hono } from 'hono'
import type { SentActivity, SentInviteCoupon, SentInvitePrizes, SentInviteRecord } from '../../src/api/activities'
import { enum_wash_model } from '../../src/constants/products'
import { issue, valid } from '../coupons/sampleCoupons'
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { dateText } from '../service/dates'
import { answer, Refusal } from '../service/envelope'

/**
 * Helpers are user ids, and end is a time in milliseconds.
 */
interface Invite {
  id: number
  userId: number
  helpers: number[]
  end: number
}

const HOURS = 24
const DAYS_WITHOUT_WASH = 30
const VALID_DAYS = 7
const ACTIVITY: SentActivity = {
  activityId: 8802,
  description: '帮我助力一下，你也能领洗车券！',
  logoUrl: '/club/banners/invite-chat.svg',
}

/**
 * The template is what the app is told about the prize, the coupon is what the driver receives.
 * Nothing in the code ties them together, so a change to one has to be made in the other.
 */
interface Prize {
  template: SentInviteCoupon
  coupon: Ticket
}

const starters: Prize[] = [
  {
    template: { ticketType: '50', ticketParam1: 2, useTimeDTO: { effectNum: VALID_DAYS } },
    coupon: { ticketName: '夜间 2 元立洗券', ticketType: '50', ticketParam1: 2 },
  },
]
const helpers: Prize[] = [
  {
    template: { ticketType: 20, ticketParam1: '5', useTimeDTO: { effectNum: VALID_DAYS } },
    coupon: { ticketName: '5 元夜间洗车抵扣券', ticketType: '20', ticketParam1: 5 },
  },
  {
    template: { ticketType: '30', ticketParam1: 0.3, useTimeDTO: { effectNum: VALID_DAYS } },
    coupon: {
      ticketName: '7 折精洗优惠券',
      ticketType: '30',
      ticketParam1: 0.3,
      washModelList: [enum_wash_model.MODEL_BETTER],
    },
  },
]

/**
 * Called for each request, so the end time is counted from now, with the same number of days as
 * the coupons that give hands out.
 */
const rewardOf = (prizes: Prize[]) => ({
  ticketTemplateDetailVOList: prizes.map(({ template }) => template),
  endTime: valid(0, VALID_DAYS).invalidTime,
})

export function addInvites(app: Hono, desk: Desk, users: Users, couponsOf: (userId: number) => Ticket[]) {
  const invites: Invite[] = []
  const state = { running: true, needed: 1, refusal: '' }
  // The coupons are pushed into the list that couponsOf returns, which works only while that is
  // the driver's own list and not a copy. The validity is spread last and so wins over the
  // sample's.
  const give = (userId: number, prizes: Prize[]) =>
    couponsOf(userId).push(
      ...prizes.map(({ coupon }) => issue({ ...coupon, useTimeDTO: null, ...valid(0, VALID_DAYS) })),
    )

  // Compared with the present number, so raising it from 1 to 2 makes an invitation with one
  // helper incomplete again.
  const isComplete = ({ helpers }: Invite) => helpers.length >= state.needed
  // Status 2 is complete and 1 is not. The expireTime is the milliseconds left, negative once the
  // end has passed, while endTime is a date as text. Without helpers the list is null, not empty.
  const recordOf = (invite: Invite): SentInviteRecord => ({
    inviteId: invite.id,
    userVOS: invite.helpers.length ? invite.helpers.map(id => ({ id })) : null,
    status: isComplete(invite) ? 2 : 1,
    expireTime: invite.end - Date.now(),
    endTime: dateText(invite.end),
  })

  function start(userId: number) {
    // Invitations are never removed, so the count gives unused ids: 990001, then 990002.
    const invite = { id: 990_001 + invites.length, userId, helpers: [], end: Date.now() + HOURS * 3_600_000 }
    invites.push(invite)
    return invite
  }
  // One invitation exists from the beginning. The sample and the switches for the newest one rely
  // on the list not being empty.
  start(drivers.周明.id)

  function find(id: unknown) {
    const invite = invites.find(known => String(known.id) === String(id))
    if (!invite) throw new Refusal('该助力活动不存在')
    return invite
  }

  // The first reason that applies gives the text, so a refusal set on the desk hides the others.
  // It throws and changes nothing, which lets one route use it merely to ask.
  function check(invite: Invite, userId: number) {
    if (state.refusal) throw new Refusal(state.refusal)
    if (invite.userId === userId) throw new Refusal('不能给自己助力')
    if (invite.end < Date.now()) throw new Refusal('助力已结束')
    if (isComplete(invite) || invite.helpers.includes(userId)) throw new Refusal('该好友已助力成功')
  }

  // The helper is added before the count is compared, so the last one needed triggers the
  // starter's coupons. With one friend needed, that is the first.
  function help(invite: Invite, userId: number) {
    invite.helpers.push(userId)
    if (isComplete(invite)) give(invite.userId, starters)
  }

  app.get('/activity/inviteInfo/getInvitePrizesList', context =>
    answer(context, {
      dayNum: DAYS_WITHOUT_WASH,
      userNum: state.needed,
      inviteReward: rewardOf(starters),
      invitedReward: rewardOf(helpers),
    } satisfies SentInvitePrizes),
  )
  app.get('/activity/inviteInfo/getLatestInviteRecord', context => {
    const { id } = users.current(context)
    const last = invites.findLast(({ userId }) => userId === id)
    return answer(context, last ? recordOf(last) : null)
  })
  app.post('/activity/inviteInfo/createInviteInfo', context => {
    const { id } = users.driver(context)
    if (!state.running) throw new Refusal('活动已结束')
    // An invitation that is neither complete nor expired is returned again, so asking twice
    // doesn't start two.
    const open = invites.find(one => one.userId === id && !isComplete(one) && one.end > Date.now())
    return Promise.resolve(answer(context, recordOf(open ?? start(id))))
  })
  app.get('/activity/inviteInfo/getInviteInfoById', context =>
    answer(context, recordOf(find(context.req.query('inviteId')))),
  )
  app.get('/activity/inviteInfo/checkUserJoinCondition', context => {
    check(find(context.req.query('inviteId')), users.driver(context).id)
    return answer(context)
  })
  app.post('/activity/inviteInfo/joinInvite', async context => {
    const { inviteId } = await context.req.json<{ inviteId: number }>()
    const { id } = users.driver(context)
    const invite = find(inviteId)
    // No await stands between the check and the help, so another request can't add a helper in
    // between.
    check(invite, id)
    help(invite, id)
    give(id, helpers)
    return answer(context, true)
  })

  const newest = () => invites[invites.length - 1]
  desk.addPanel('invites', {
    title: '好友助力',
    state: () =>
      invites.toReversed().map(invite => ({
        inviteId: invite.id,
        发起人: invite.userId,
        好友: invite.helpers,
        需要: state.needed,
        状态: isComplete(invite) ? '成功' : invite.end < Date.now() ? '过期' : '进行中',
      })),
    switches: {
      help: { label: '一位陌生好友助力最新一次', run: () => help(newest(), 29_000 + newest().helpers.length) },
      expire: { label: '让最新一次过期', run: () => void Object.assign(newest(), { end: Date.now() - 1000 }) },
      needed: {
        label: '需要几位好友',
        fields: { friends: 3 },
        // Never less than 1: 3 stays 3, while 0, a negative number or text that is no number
        // become 1.
        run: ({ friends }) => void Object.assign(state, { needed: Math.max(1, Number(friends) || 1) }),
      },
      refuse: {
        label: '拒绝好友（空白为允许）',
        fields: { reason: '您近期洗过车，暂不符合助力条件' },
        // An empty reason is falsy, so check lets friends through again.
        run: ({ reason = '' }) => void Object.assign(state, { refusal: reason }),
      },
      stop: { label: '结束活动', run: () => void Object.assign(state, { running: false }) },
      start: { label: '开始活动', run: () => void Object.assign(state, { running: true }) },
    },
  })

  return {
    running: () => (state.running ? [ACTIVITY] : []),
    sample: () => ({ userId: drivers.周明.id, inviteId: invites[0].id }),
  }
}
