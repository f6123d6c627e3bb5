/*
 * Sends an older machine to its place and turns the service's answer into `home`, `moving` or
 * `stuck`, while a failure that is no refusal is thrown to the caller.
 */
import { messageOf, succeeded, wasRefused } from '@/api/answer'
import { microAutoResetApi } from '@/api/machines'

const ON_ITS_WAY = '洗车机归位中，请稍后'
const ALREADY_THERE = '洗车机已归位成功'

/** Older machines only say in the message how far they are. */
export async function sendHome(deviceNo: string) {
  const answer = await microAutoResetApi({ deviceNo }).catch((reason: unknown) => {
    // A refusal is handled like an answer, because its message may still say that the machine is
    // on its way or already there.
    if (wasRefused(reason)) return reason
    throw reason
  })
  const message = messageOf(answer)
  // Must come before the test for success, or a successful answer with this message would count as
  // `moving`.
  if (message === ALREADY_THERE) return 'home'
  if (succeeded(answer) || message === ON_ITS_WAY) return 'moving'
  if (!wasRefused(answer)) throw answer
  return 'stuck'
}
