/*
 * Feeds readMessage bodies of several message types and checks the text and jump it draws from
 * them, with broken JSON reading as an empty jump.
 */
import { expect, it } from 'vitest'
import { readMessage } from './message'

const record = { id: 1, isRead: '0', receiver: '13800000001', taskName: '洗车完成' }
const jump = { appRedirectUrl: '/subPackageAccount/pages/mycoupons', params: 'id=7' }

// msgType arrives as a number or as a string, and both must find their request.
it.each([
  {
    body: { msgType: 2, appShowContent: '领券', pushBroadcastRequest: { extendedParams: JSON.stringify(jump) } },
    reads: { text: '领券', jump },
  },
  { body: { msgType: '0', appShowContent: '通知', templateRequest: {} }, reads: { text: '通知', jump: {} } },
  { body: { msgType: 0, pushSimpleRequest: { extendedParams: '{' } }, reads: { text: '', jump: {} } },
])('reads $reads.text of $body', ({ body, reads }) => {
  // toEqual also fails if requestBody is left on the result.
  expect(readMessage({ ...record, requestBody: JSON.stringify(body) })).toEqual({ ...record, ...reads })
})

it('keeps the title of a message whose body can’t be read', () => {
  expect(readMessage({ ...record, requestBody: '<xml>' })).toMatchObject({ taskName: '洗车完成', jump: {} })
})
