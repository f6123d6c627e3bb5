/*
 * Checks that a timeout is no refusal: its failure carries no message of the service, so the
 * driver reads the general network text.
 */
import { expect, it } from 'vitest'
import { inTime } from '@/utils/inTime'
import { failureText, messageOf, wasRefused } from './answer'

it('an answer that doesn’t come in time is no refusal, and the driver reads of the network', async () => {
  const failure = await inTime(new Promise<never>(() => {}), 1).catch(reason => reason)
  expect(wasRefused(failure)).toBe(false)
  expect(messageOf(failure)).toBe('')
  expect(failureText(failure)).toBe('网络异常，请重试')
})
