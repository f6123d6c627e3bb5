import { settings } from '@/constants/settings'
import { getStorage } from '@/platform/storage'

export interface Reply {
  status: number
  ok: boolean
  text: string
  /** By how many milliseconds the phone's clock is ahead of the `Date` header; NaN without that header. */
  lead: number
}

/** The key is address plus body. `driver` is the one whose session was used; a login has none. */
export type EarlyAnswers = Map<string, Promise<Reply & { driver?: string }> | undefined>

declare global {
  interface Window {
    /** Answers to what the page's own HTML asks before the app's scripts are loaded. */
    earlyAnswers?: EarlyAnswers
  }
}

/** In milliseconds after the page's start. Later, the answers may be out of date. */
const FRESH = 10_000

/** On a phone that has never logged in, the HTML asks as the guest, before the app has stored a user. */
const holder = () => String(getStorage('w_userid') || settings.guestUserId)

/** Each answer is used only once, and only for the driver whose session was used. */
export function takeEarlyAnswer(question: string): Promise<Reply | undefined> | undefined {
  const early = performance.now() < FRESH ? window.earlyAnswers : undefined
  const answer = early?.get(question)
  // the app's next request needs a new answer, and the HTML must not ask this question any more
  early?.set(question, undefined)
  return answer?.then(
    reply => (!reply.driver || reply.driver === holder() ? reply : undefined),
    () => undefined,
  )
}
