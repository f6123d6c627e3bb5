/*
 * Answers the calls about users who come from a partner: it makes up a partner user id from the
 * posted content, stores saved links in memory and shows them on the desk.
 */
import type { Hono } from 'hono'
import type { Desk } from '../desk/desk'
import { answer, decline } from '../service/envelope'

interface PartnerLink {
  thirdUserId: string
  userId: number
  uuid: string
}

export const SETTLES_ITSELF = 5

export function addPartnerUsers(app: Hono, desk: Desk) {
  const links: PartnerLink[] = []

  app.post('/third/user/decrypt', async context => {
    const { biz_content } = await context.req.json<{ biz_content?: string }>()
    return biz_content
      ? answer(context, { thirdUserId: `partner-${biz_content}` })
      : decline(context, '合作方用户信息有误')
  })
  app.post('/third/thirdCompanyUser/save', async context => {
    links.push(await context.req.json())
    return answer(context)
  })

  app.get('/third/thirdCompanyMessage/getThirdCompanyMessageInfo', context =>
    answer(context, context.req.query('payType') === String(SETTLES_ITSELF) ? [{ supportCashPay: false }] : null),
  )

  // The function returns the live array, so links saved later show up too.
  desk.addPanel('partnerUsers', { title: '合作方用户', state: () => links })
}
