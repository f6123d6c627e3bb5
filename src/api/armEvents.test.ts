/*
 * Runs raw messages of an arm through `readArmEvent`: a code may be a number or text, and broken
 * JSON, a bare value or an unlisted code gives undefined instead of an exception.
 */
import { expect, it } from 'vitest'
import { readArmEvent } from './armEvents'

it.each([
  { message: '{"code":"1010"}', event: 'resetDone' },
  { message: '{"code":1007}', event: 'stop' },
  { message: '{"orderId":7,"msg":"服务结束","code":"1007"}', event: 'serviceEnd' },
  { message: '{"msg":"服务结束"}', event: undefined },
  { message: '{"code":"__proto__"}', event: undefined },
  { message: '1', event: undefined },
  { message: 'null', event: undefined },
  { message: '{', event: undefined },
])('an arm that sends $message tells of $event', ({ message, event }) => expect(readArmEvent(message)).toBe(event))
