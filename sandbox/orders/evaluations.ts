/*
 * Lets users rate an order once, read the rating back and draw one prize for it. Ratings live in a
 * list in memory, and both their ids and their prizes follow from their position in it. The label
 * table is built from `remarks` on loading and serves both the choice of labels and the later
 * display.
 */
import type { Context, Hono } from 'hono'
import type {
  EvaluationSaveRequest,
  SentGradeConfig,
  SentLabelConfig,
  SentLotteryResult,
} from '../../src/api/evaluation'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Ticket } from '../coupons/ticket'
import { CouponKind, washCoupon } from '../coupons/washCoupons'
import { answer, orNull, Refusal } from '../service/envelope'
import { sellsModes } from './washModes'
import type { WashOrderCalls } from './washOrderCalls'

const grades: SentGradeConfig[] = [
  { id: 2, name: '清洁效果' },
  { id: 1, name: '设备状况' },
  { id: 3, name: '环境卫生' },
]

/** By `gradeId`: what drivers say with a bad grade, and with a good one. */
const remarks: Record<string, [group: string, bad: string[], good: string[]][]> = {
  2: [['清洁', ['车身没洗净', '轮毂没洗净', '有水渍', '泡沫残留'], ['车身干净', '轮毂锃亮', '没有水渍', '风干彻底']]],
  1: [
    [
      '设备',
      ['启动太慢', '水压不足', '机器人卡顿', '吸尘器不好用'],
      ['启动很快', '水压充足', '运行顺畅', '吸尘器好用'],
    ],
    ['操作', ['提示不清楚', '扫码困难'], ['提示清楚', '扫码方便']],
  ],
  3: [['环境', ['地面积水', '垃圾没清理', '灯光太暗', '有异味'], ['地面干净', '排水通畅', '灯光明亮', '休息区舒适']]],
}

/**
 * Grades from this value up are offered the good remarks, lower ones the bad.
 */
const GOOD = 4
const GIVES_PRIZES = [102, 21140]
const prizes = [
  { level: 4, levelDesc: '幸运奖', ticketPackageName: '3 元洗车券', off: 3 },
  { level: 3, levelDesc: '三等奖', ticketPackageName: '5 元洗车券', off: 5 },
  { level: 2, levelDesc: '二等奖', ticketPackageName: '10 元洗车券', off: 10 },
  { level: 1, levelDesc: '一等奖', ticketPackageName: '20 元洗车券', off: 20 },
]

/**
 * Ids are built from grade, group and position: 扫码方便 is grade 1, group 1, position 3, so 1103. Bad
 * remarks come first, so a position at or past their number means a good one. Inserting a remark
 * shifts the ids after it.
 */
const labels = Object.entries(remarks).flatMap(([gradeId, groups]) =>
  groups.flatMap(([groupName, bad, good], group) =>
    [...bad, ...good].map((name, index): SentLabelConfig & { good: boolean } => ({
      id: Number(gradeId) * 1000 + group * 100 + index,
      name,
      groupName,
      gradeId: Number(gradeId),
      good: index >= bad.length,
    })),
  ),
)

interface Evaluation extends EvaluationSaveRequest {
  id: number
  drawn: boolean
}

export function addEvaluations(app: Hono, { own }: WashOrderCalls, couponsOf: (userId: number) => Ticket[]) {
  const evaluations: Evaluation[] = []
  // Compares as text, since an order id may come as a number or a string.
  const of = (orderId: unknown) => evaluations.find(known => String(known.orderId) === String(orderId))

  app.get('/evaluation/gradeConfig/query', context => answer(context, grades))
  app.get('/evaluation/labelConfig/query', context => {
    const { gradeId, gradeValue } = context.req.query()
    // `>=` binds tighter than `===`, so this compares `label.good` with whether the grade is good.
    // A missing grade counts as bad.
    const asked = labels.filter(label => String(label.gradeId) === gradeId && label.good === Number(gradeValue) >= GOOD)
    return answer(context, asked satisfies SentLabelConfig[])
  })

  app.post('/evaluation/evaluation/save', async context => {
    const request = await context.req.json<EvaluationSaveRequest>()
    const order = own(context, String(request.orderId))
    // Orders may be rated before completion if they are being served at a machine that sells
    // modes.
    const isWashing = order.status === Status.ORDER_SERVING && sellsModes(order.machine)
    if (order.status !== Status.ORDER_COMPLETE && !isWashing) throw new Refusal('订单未完成，暂时无法评价')
    if (of(request.orderId)) throw new Refusal('该订单已评价')
    // The range test is negated on purpose: a missing or NaN grade fails both comparisons and is
    // refused, which testing for below 1 or above 5 would let through.
    if (!request.grades.length || request.grades.some(({ gradeValue }) => !(gradeValue >= 1 && gradeValue <= 5)))
      throw new Refusal('请先评分再提交')
    return answer(context, { evaluationId: add(request) })
  })

  // Does no checking of its own. The route above refuses second ratings and bad grades first, and
  // other callers of `add` have to use `of` for the former.
  function add(request: EvaluationSaveRequest) {
    const id = 8001 + evaluations.length
    evaluations.push({ ...request, id, drawn: false })
    return id
  }

  // Shared by both queries, which differ only in `show`: one returns label names, the other whole
  // labels. Labels appear in the order of the table, not in the order chosen.
  const detail = <Label>(context: Context, show: (label: SentLabelConfig) => Label) => {
    const known = of(own(context).orderId)
    if (!known) return null
    return {
      grades: known.grades.map(({ gradeId, gradeValue }) => ({
        name: grades.find(({ id }) => String(id) === String(gradeId))?.name ?? '',
        value: gradeValue,
      })),
      labels: orNull(labels.filter(({ id }) => known.labels.some(chosen => String(chosen) === String(id))).map(show)),
      content: known.content,
      annexUrls: orNull(known.annexUrls),
    }
  }
  app.get('/evaluation/evaluation/query', context =>
    answer(
      context,
      detail(context, ({ name = '' }) => name),
    ),
  )
  app.get('/evaluation/evaluation/queryDetail', context =>
    answer(
      context,
      detail(context, label => label),
    ),
  )

  app.get('/evaluation/evaluation/getEvaluationLotteryFactoryIds', context =>
    answer(context, GIVES_PRIZES.includes(Number(context.req.query('factoryId')))),
  )
  app.get('/evaluation/evaluation/lottery', context => {
    const known = evaluations.find(({ id }) => String(id) === context.req.query('evaluationId'))
    if (!known || known.drawn) throw new Refusal('没有抽奖机会')
    // Comes before `drawn` is set, so a failure here doesn't use up the draw.
    const { userId } = own(context, String(known.orderId))
    known.drawn = true
    // Prizes go round by position: the first rating wins 3 off, the fourth 20, the fifth 3 again.
    // `off` is split away because only the coupon needs it, not the reply.
    const { off, ...prize } = prizes[evaluations.indexOf(known) % prizes.length]
    couponsOf(userId).push(washCoupon(userId, prize.ticketPackageName, CouponKind.off, off))
    return answer(context, prize satisfies SentLotteryResult)
  })

  return { of, add }
}
