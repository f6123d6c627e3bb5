/*
 * Answers the message list with a single record, built anew from the current user on each request.
 * addMessages registers the same path, and in Hono the handler registered first answers.
 */
import type { Hono } from 'hono'
import type { MessageRecord } from '../../src/api/messageCentre'
import { answer } from '../service/envelope'
import type { Users } from './users'

/** The newest message of each driver, unread. */
export function addNewestMessage(app: Hono, users: Users) {
  app.post('/msgcore/app/listAppMsgSendRecords', context => {
    const { id, mobile } = users.current(context)
    // Each user gets a stable id of their own: user 20001 gets 27001.
    const newest: MessageRecord = { id: 7000 + id, isRead: '0', receiver: mobile, taskName: '洗车完成，来评价一下吧' }
    return answer(context, { records: [newest] })
  })
}
