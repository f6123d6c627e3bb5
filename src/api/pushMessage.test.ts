/*
 * Checks what `pushMessage` takes from the JSON text of a push request, broken text included.
 */
import { expect, it } from 'vitest'
import { pushMessage } from './pushMessage'

const jump = { appRedirectUrl: '/subPackageAccount/pages/mycoupons', params: 'id=7' }
const nowhere = { appRedirectUrl: '', params: '' }

// The type chooses the request that holds the jump, as a number or as a text. Missing or broken
// parameters empty only the jump, and the text remains.
it.each([
  {
    body: { msgType: 2, appShowContent: '领券', pushBroadcastRequest: { extendedParams: JSON.stringify(jump) } },
    reads: { text: '领券', jump },
  },
  { body: { msgType: '0', appShowContent: '通知', templateRequest: {} }, reads: { text: '通知', jump: nowhere } },
  { body: { msgType: 0, pushSimpleRequest: { extendedParams: '{' } }, reads: { text: '', jump: nowhere } },
])('reads $reads.text of $body', ({ body, reads }) => {
  expect(pushMessage(JSON.stringify(body))).toEqual(reads)
})

it('a body that can’t be read says nothing', () => {
  expect(pushMessage('<xml>')).toEqual({ text: '', jump: nowhere })
})
