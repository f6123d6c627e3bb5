/*
 * Keeps the feedback of all users in one list in memory, serves it to the app and lets the desk
 * answer it. Records are only ever appended, oldest first, and both the ids and the order of
 * display depend on that.
 */
import type { Hono } from 'hono'
import type { SentFeedback } from '../../src/api/feedback'
import type { Desk } from '../desk/desk'
import { dateText, inDays } from '../service/dates'
import { Refusal } from '../service/envelope'
import { siteAnswer } from '../service/siteEnvelope'
import { drivers } from './drivers'
import type { Users } from './users'

interface Kept extends SentFeedback {
  userId: number
  pictureUrlList?: string[]
}

const timeText = (ago = 0) => dateText(inDays(-ago))

const samples = [
  ['SOFTWARE_USE', '地图上找不到新开的门店，希望能按名字搜索'],
  ['ACTIVITY', '周末活动的优惠券没有自动使用'],
  ['DYSFUNCTION', '扫码之后页面停了很久才打开'],
  ['OTHER_PROBLEMS', '希望自助洗车位能多放几条毛巾'],
  ['SOFTWARE_USE', '能不能把常去的门店放在第一个'],
  ['ACTIVITY', '好友助力的链接打不开'],
]

export function addFeedback(app: Hono, desk: Desk, users: Users) {
  const records: Kept[] = []
  // The fields after the spread win, so a request can't choose its own user, id or status.
  const save = (userId: number, record: Pick<Kept, 'questionType' | 'questionContent' | 'pictureUrlList'>, ago = 0) =>
    records.push({ ...record, userId, feedbackId: 8001 + records.length, status: 0, feedbackTime: timeText(ago) })
  function reply(record?: Kept, replyContent = '感谢您的反馈，我们已经转给门店处理。') {
    if (record) Object.assign(record, { status: 1, replyContent, replyTime: timeText() })
  }
  // The samples are 40, 34, 28, 22, 16 and 10 days old, which keeps the list oldest first.
  for (const [index, [questionType, questionContent]] of samples.entries())
    save(drivers.林小满.id, { questionType, questionContent }, 40 - index * 6)
  for (const record of records.slice(0, 4)) reply(record)

  const path = '/evaluation/feedback/app'
  app.post(`${path}/save`, async context => {
    const given = await context.req.json()
    if (!given.questionType || !given.questionContent) throw new Refusal('请填写反馈内容')
    save(users.current(context).id, given)
    return siteAnswer(context)
  })
  app.get(`${path}/page`, context => {
    const [page, size] = ['currentPage', 'pageSize'].map(name => Number(context.req.query(name)))
    // `filter` makes a new list, so `reverse` leaves the records alone.
    const mine = records.filter(({ userId }) => userId === users.current(context).id).reverse()
    // Pages count from 1: page 2 of size 10 takes entries 10 to 19. An empty page is sent as null,
    // not as an empty list.
    const list = mine.slice((page - 1) * size, page * size)
    return siteAnswer(context, { list: list.length ? list : null, total: String(mine.length) })
  })
  app.get(`${path}/getDetail`, context => {
    const { id } = users.current(context)
    // The user is compared too, so somebody else's feedback is not found even with its right id.
    const found = records.find(one => one.userId === id && String(one.feedbackId) === context.req.query('feedbackId'))
    return siteAnswer(context, found)
  })

  desk.addPanel('feedback', {
    title: '意见反馈',
    state: () =>
      records.toReversed().map(({ userId, questionContent, pictureUrlList = [], replyContent = '' }) => ({
        userId,
        questionContent,
        照片: pictureUrlList.length,
        回复: replyContent,
      })),
    switches: {
      reply: {
        label: '回复最新的一条',
        fields: { text: '已为您补发优惠券，祝您用车愉快。' },
        run: ({ text }) => reply(records.at(-1), text),
      },
    },
  })
}
