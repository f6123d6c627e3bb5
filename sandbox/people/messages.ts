/*
 * Keeps messages in memory and answers the app's routes for listing them, marking them read and
 * choosing which categories to receive. Each user present at start gets the sample letters through
 * send, and the desk panel adds more through the same function. The routes pick the current user's
 * letters with mine, which hands out the stored objects, so setting isRead on them lasts. Receive
 * settings are kept apart in refused, keyed by user and category.
 */
import type { Context, Hono } from 'hono'
import type { SentMessage, SentMessageCategory, SentReceiveSetting } from '../../src/api/messageCentre'
import { msgTypeEnum } from '../../src/constants/app'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { answer, Refusal } from '../service/envelope'
import { linkFrom } from '../web/layout'
import { messageIcon } from './messageIcons'
import { type Letter, sampleLetters } from './sampleLetters'
import type { Users } from './users'

const iconOf = (name: string) => `/carwash/v4/message/${name}.png`

const categories: (SentMessageCategory & { name: string })[] = [
  { id: 3, name: 'wash', businessName: '洗车通知', status: 1, sortOrder: 1 },
  { id: 5, name: 'offer', businessName: '优惠活动', status: '1', sortOrder: 2 },
  { id: 6, name: 'member', businessName: '会员服务', status: 1, sortOrder: 3 },
  { id: 9, name: 'system', businessName: '系统测试', status: 0, sortOrder: 0 },
]

interface Kept extends Letter {
  id: number
  userId: number
  time: number
  isRead: boolean
}

/** The app reads the address that a tap opens from the body of the push notification. */
function requestBodyOf(context: Context, { text, jump, type = 0, isBroken }: Letter) {
  // This text is cut-off JSON, on which JSON.parse throws.
  if (isBroken) return '{"msgType":0,"appShowContent":"'
  // JSON text inside the JSON body, so a reader has to parse twice to reach appRedirectUrl.
  const extendedParams = jump && JSON.stringify({ ...jump, appRedirectUrl: linkFrom(context, jump.appRedirectUrl) })
  // The key is the msgTypeEnum name of the type, which is 0 when the letter has none. Without a
  // jump this is undefined and the spread below adds nothing.
  const request = jump && { [msgTypeEnum[type] ?? '']: { extendedParams } }
  return JSON.stringify({ msgType: type, appShowContent: text, ...request })
}

export function addMessages(app: Hono, desk: Desk, users: Users) {
  const letters: Kept[] = []
  const refused = new Map<string, boolean>([['20001 6', true]])
  // ago is in hours. The id comes from the length of the list and stays unique because letters are
  // never removed.
  const send = (userId: number, letter: Letter, ago = 0) =>
    letters.push({ ...letter, id: 7001 + letters.length, userId, time: Date.now() - ago * 3_600_000, isRead: ago > 30 })
  // With 20 sample letters the first is 20 * 7 = 140 hours old and the last 7. The newest four, at
  // 7 to 28 hours, start out unread.
  for (const { id } of users.users.values())
    for (const [index, letter] of [...sampleLetters].entries()) send(id, letter, (sampleLetters.length - index) * 7)

  // Without a category the user's letters of each category are returned. filter makes a new array,
  // so the sorting in the list route leaves letters in its own order.
  const mine = (userId: number, category?: unknown) =>
    letters.filter(letter => letter.userId === userId && (!category || letter.category === Number(category)))

  app.get('/msgcore/msgCategoryBusinessTypes/getByTargetApplication', context =>
    answer(
      context,
      categories.map(({ name, ...category }) => ({ ...category, corn: iconOf(name) })),
    ),
  )
  app.post('/msgcore/app/listAppMsgSendRecords', async context => {
    const { typeId, current, size } = await context.req.json()
    const user = users.current(context)
    // Pages count from 1: current 2 with size 10 takes positions 10 to 19. A page without records
    // is answered with null, not an empty list.
    const records = mine(user.id, typeId)
      .sort((one, other) => other.time - one.time)
      .slice((current - 1) * size, current * size)
      .map<SentMessage>(letter => ({
        id: letter.id,
        isRead: letter.isRead ? 1 : '0',
        receiver: user.mobile,
        taskName: letter.title,
        createTime: letter.time,
        requestBody: requestBodyOf(context, letter),
      }))
    return answer(context, { records: records.length ? records : null })
  })
  app.post('/msgcore/app/appBatchRead', context => {
    const ids = (context.req.query('msgIds') ?? '').split(',')
    // A letter that is already read stays read, and ids of other users' letters have no effect.
    for (const letter of mine(users.current(context).id)) letter.isRead ||= ids.includes(String(letter.id))
    return answer(context)
  })
  app.post('/msgcore/app/appBatchReadByTargetApplication', async context => {
    const { messageCategoryBusinessTypeId } = await context.req.json()
    for (const letter of mine(users.current(context).id, messageCategoryBusinessTypeId)) letter.isRead = true
    return answer(context)
  })

  const settings = '/msgcore/appMsgUserCategoryBusinessTypeSetting'
  app.get(`${settings}/query`, context => {
    const { id: userId } = users.current(context)
    const chosen = categories.map<SentReceiveSetting>(({ id }) => ({
      msgCategoryBusinessTypesId: id,
      status: refused.get(`${userId} ${id}`) ? '0' : 1,
    }))
    return answer(context, chosen)
  })
  app.post(`${settings}/submit`, async context => {
    const chosen = await context.req.json<SentReceiveSetting[]>()
    if (chosen.length === 0) throw new Refusal('请选择消息类型')
    const { id: userId } = users.current(context)
    // Categories missing from the list keep their setting. Number() takes 0 and '0' alike, as the
    // query route sends the text form.
    for (const { msgCategoryBusinessTypesId: id, status } of chosen)
      refused.set(`${userId} ${id}`, Number(status) === 0)
    return answer(context)
  })

  // The address ends in .png but the body is SVG, so the content type has to be stated.
  app.get('/carwash/v4/message/:name', context => {
    const icon = messageIcon(context.req.param('name').replace('.png', ''))
    return icon ? context.body(icon, 200, { 'content-type': 'image/svg+xml' }) : context.notFound()
  })

  desk.addPanel('messages', {
    title: '消息',
    state: () => letters.toReversed().map(({ userId, title, isRead }) => ({ userId, title, isRead })),
    switches: {
      send: {
        label: '发送消息',
        fields: { userId: '20001', title: '停车场施工通知', text: '明天入口改到东门', page: '' },
        run: ({ userId, title, text, page }) =>
          void send(known(users.users.get(Number(userId)), userId).id, {
            category: 3,
            title,
            text,
            jump: page ? { appRedirectUrl: page } : undefined,
          }),
      },
      sendBroken: {
        label: '发送无法读取的消息',
        run: () => void send(20001, { category: 3, title: '一条坏掉的消息', text: '', isBroken: true }),
      },
    },
  })
}
