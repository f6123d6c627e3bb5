/*
 * Adds a lottery to the app in which a draw costs the driver ten points and pays out the next
 * prize from a fixed list, either a coupon or points. The draw route, the desk switches and the
 * returned function share one state object, so stopping the lottery at the desk closes the draw
 * route and empties the activity list together. A draw answers with the path of a picture, and the
 * picture route renders it on request from the same prize list.
 */
import type { Hono } from 'hono'
import { issue } from '../coupons/sampleCoupons'
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { svg } from '../orders/washPictures'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'

interface Parts {
  users: Users
  couponsOf: (userId: number) => Ticket[]
  pointsOf: (userId: number) => { current: number }
}

interface Prize {
  worth: string
  name: string
  coupon?: Ticket
  points?: number
}

const COST = 10
const ACTIVITY = { activityId: 8801, description: '泡泡抽奖', logoUrl: '/club/prizes/0.svg' }

const prizes: Prize[] = [
  { worth: '¥5', name: '洗车立减券', coupon: { ticketName: '抽奖立减券', ticketType: '20', ticketParam1: 5 } },
  { worth: '20', name: '个泡泡', points: 20 },
  { worth: '8折', name: '洗车折扣券', coupon: { ticketName: '抽奖 8 折券', ticketType: '30', ticketParam1: 0.2 } },
]

const font = 'font-family="PingFang SC, HarmonyOS Sans SC, Noto Sans CJK SC, sans-serif"'
const confetti = [
  [34, 60, '#ffd500'],
  [268, 48, '#6fb7e6'],
  [52, 132, '#fc7e00'],
  [252, 140, '#ffd500'],
  [150, 22, '#fc7e00'],
  [88, 34, '#6fb7e6'],
  [214, 26, '#0b8043'],
]
  .map(
    ([x, y, colour], at) =>
      `<rect x="${x}" y="${y}" width="9" height="9" rx="2" fill="${colour}" transform="rotate(${at * 31} ${x} ${y})"/>`,
  )
  .join('')

const picture = ({ worth, name }: Prize) =>
  svg(
    300,
    320,
    `<g ${font} text-anchor="middle"><rect width="300" height="320" rx="18" fill="#fff"/><path d="M0 18A18 18 0 0 1 18 0H282A18 18 0 0 1 300 18V186Q150 238 0 186Z" fill="#fff2b8"/>${confetti}<text x="150" y="88" font-size="26" font-weight="700" fill="#2b3440">恭喜中奖</text><g transform="translate(42 116)"><path d="M0 10A10 10 0 0 1 10 0H206A10 10 0 0 1 216 10V44A12 12 0 0 0 216 68V102A10 10 0 0 1 206 112H10A10 10 0 0 1 0 102V68A12 12 0 0 0 0 44Z" fill="#ff6b3d"/><path d="M92 14V98" stroke="#fff" stroke-dasharray="5 6" stroke-width="2" opacity=".7"/><text x="46" y="66" font-size="28" font-weight="700" fill="#fff">${worth}</text><text x="150" y="62" font-size="17" fill="#fff">${name}</text></g><text x="150" y="276" font-size="16" fill="#62676c">奖品已放入您的账户</text></g>`,
  )

export function addLottery(app: Hono, desk: Desk, { users, couponsOf, pointsOf }: Parts) {
  const state = { running: true, draws: 0, refusal: '' }

  app.get('/club/prizes/:name{\\d\\.svg}', context => {
    // The route pattern lets exactly one digit through, so the first character is the index:
    // "2.svg" gives prizes[2], while "3.svg" finds no prize and is answered as not found.
    const prize = prizes[Number(context.req.param('name')[0])]
    if (!prize) return context.notFound()
    return context.body(picture(prize), 200, { 'content-type': 'image/svg+xml' })
  })

  app.post('/activity/activityPrizeReceiveRecord/lottery', async context => {
    const { activityId } = await context.req.json<{ activityId: number }>()
    const { id } = users.driver(context)
    const { refusal } = state
    // The refusal is cleared before it is thrown, so a reason set at the desk stops one draw and
    // the next goes ahead.
    state.refusal = ''
    if (refusal) throw new Refusal(refusal)
    // Comparing as strings accepts the id as a number or as text.
    if (!state.running || String(activityId) !== String(ACTIVITY.activityId)) throw new Refusal('抽奖活动已结束')
    const points = pointsOf(id)
    if (points.current < COST) throw new Refusal('泡泡不足')
    // The cost and any points won are written straight to this object, so pointsOf must hand out
    // the stored balance. Starting from 10 points, prize 1 leaves 10 - 10 + 20 = 20.
    points.current -= COST
    // All drivers share one counter, so draws 0, 1, 2 and 3 give prizes 0, 1, 2 and 0. It moves
    // after the refusals above, so a refused draw doesn't skip a prize.
    const number = state.draws++ % prizes.length
    const prize = prizes[number]
    if (prize.coupon) couponsOf(id).push(issue(prize.coupon))
    points.current += prize.points ?? 0
    return answer(context, { prizePic: `/club/prizes/${number}.svg` })
  })

  // The outer call fixes the value and returns the handler that the switch runs later.
  const run = (running: boolean) => () => void Object.assign(state, { running })
  desk.addPanel('lottery', {
    title: '泡泡抽奖',
    state: () => ({ 进行中: state.running, 抽奖次数: state.draws, 下次拒绝: state.refusal }),
    switches: {
      start: { label: '开始', run: run(true) },
      stop: { label: '结束', run: run(false) },
      refuse: {
        label: '拒绝下一次抽奖',
        fields: { reason: '今日抽奖次数已用完' },
        run: ({ reason = '今日抽奖次数已用完' }) => void Object.assign(state, { refusal: reason }),
      },
    },
  })

  return () => (state.running ? [ACTIVITY] : [])
}
