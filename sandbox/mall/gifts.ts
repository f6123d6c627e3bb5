import { randomBytes } from 'node:crypto'
import type { Hono } from 'hono'
import type { SentGiftInfo } from '../../src/api/gifts'
import type { OrderLine } from '../../src/api/mall'
import { enum_mall_order_status as Status } from '../../src/constants/mall'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
import type { Users } from '../people/users'
import { onSecondPhone } from '../phone/secondPhone'
import { answer, decline, Refusal } from '../service/envelope'
import { addGiftPictures, giftDesigns } from './giftPictures'
import type { Packages } from './packages'
import type { PointOrder, PointOrders } from './pointOrders'
import type { Products } from './products'

const greetings = [
  '生日快乐，愿你和爱车都闪闪发亮',
  '一路平安，天天好心情',
  '谢谢你一直以来的照顾',
  '恭喜提车，洗车我包了',
  '新春大吉，车净人顺',
  '辛苦了，给爱车洗个澡吧',
  '想你了，见面前先洗个车',
]

const REFUSED = 400
const MOST = 10

const cents = (yuan: number) => Math.round(yuan * 100)

interface Parts {
  users: Users
  products: Products
  packages: Packages
  pointOrders: PointOrders
}

export function addGifts(app: Hono, desk: Desk, { users, products, packages, pointOrders }: Parts) {
  const tokens = new Map<string, PointOrder>()
  const received = new Map<string, SentGiftInfo>()
  let lastReceipt = 590_000_000

  app.get('/point/giftStyleConfig/list', context =>
    answer(
      context,
      context.req.query('type') === '1'
        ? greetings.map((content, index) => ({ id: 401 + index, content }))
        : giftDesigns,
    ),
  )

  app.post('/point/pointProduct/calculateProductPrice', async context => {
    const { skuCommands } = await context.req.json<{ skuCommands: OrderLine[] }>()
    let total = 0
    for (const { skuId, count } of skuCommands) {
      const product = products.find(skuId)?.product
      if (!product) return decline(context, '商品不存在', REFUSED)
      if (count > MOST) return decline(context, `“${product.productName}”每次最多送 ${MOST} 份`, REFUSED)
      total += cents(product.cash) * count
    }
    return answer(context, { totalPrice: total / 100 })
  })

  app.get('/point/giftShareRecord/createGiftReceiveLink', context => {
    const order = pointOrders.own(context, context.req.query('orderId'))
    const { giftInfoVO } = order.delivered
    if (!giftInfoVO || (order.status !== Status.paid && order.status !== Status.received))
      throw new Refusal('该礼物不能赠送')
    if (giftInfoVO.collectionStatus) throw new Refusal('礼物已被领取')
    const known = [...tokens].find(([, one]) => one === order)?.[0]
    const token = known ?? randomBytes(16).toString('base64')
    tokens.set(token, order)
    return answer(context, token)
  })

  const giftOf = (token = '') => {
    const order = tokens.get(token)
    if (!order?.delivered.giftInfoVO) throw new Refusal('礼物不存在或链接已失效', REFUSED)
    return { order, gift: order.delivered.giftInfoVO }
  }

  /** Whoever opens the gift sees how long its coupons can be used. */
  const show = (gift?: SentGiftInfo | null) =>
    gift && {
      ...gift,
      pointProductGiftInfoVOS: gift.pointProductGiftInfoVOS?.map(
        goods => goods && { ...goods, limitEndTime: packages.endOf(String(goods.productCode)) },
      ),
    }

  app.get('/point/giftInfo/getGiftInfoByEncryptOrderId', context =>
    answer(context, show(giftOf(context.req.query('encrypt')).gift)),
  )

  app.get('/point/giftInfo/getGiftInfoByOrderId', context => {
    const orderId = context.req.query('orderId')
    const receipt = received.get(`${users.current(context).id} ${orderId}`)
    return answer(context, show(receipt ?? pointOrders.own(context, orderId).delivered.giftInfoVO))
  })

  app.get('/point/giftInfo/receiveGift', context => {
    const { order, gift } = giftOf(context.req.query('encrypt'))
    const { id: userId } = users.driver(context, REFUSED)
    if (gift.collectionStatus) throw new Refusal('来晚了，礼物已被领取', REFUSED)
    if (order.status !== Status.paid && order.status !== Status.received) throw new Refusal('礼物已被退回', REFUSED)
    gift.collectionStatus = 1
    const orderId = ++lastReceipt
    pointOrders.give({ ...order, id: orderId, userId, delivered: {} })
    received.set(`${userId} ${orderId}`, { ...gift, orderId })
    return answer(context, { orderId })
  })

  addGiftPictures(app)
  addGiftsPanel(desk, tokens)
}

/** Opens the cards that were sent into chats, on the phones of two friends. */
function addGiftsPanel(desk: Desk, tokens: Map<string, PointOrder>) {
  const gifts = () =>
    [...tokens].map(([token, { id, delivered }]) => ({
      id,
      祝福: delivered.giftInfoVO?.greetings,
      状态: delivered.giftInfoVO?.collectionStatus ? '已领取' : '待领取',
      page: `/subPackageMall/pages/giftOpen/index?orderId=${encodeURIComponent(token)}`,
    }))
  desk.addPanel('gifts', {
    title: '送出的礼物',
    state: gifts,
    view: () =>
      gifts()
        .map(({ id, 祝福, 状态, page }) => {
          const [friend, other] = [2, 3].map(phone => onSecondPhone(page, phone))
          return html`<p>${id} “${祝福}” ${状态} <a href="${friend}" target="_blank">在好友的手机上打开</a> <a href="${other}" target="_blank">在另一位好友的手机上打开</a></p>`
        })
        .join('') || '<p class="empty">还没有</p>',
  })
}
