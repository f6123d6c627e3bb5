import { settings } from '@/constants/settings'
import { getStorage } from '@/platform/storage'

/** What came back to a question, still to be read. */
export interface Reply {
  status: number
  ok: boolean
  text: string
  /** Milliseconds by which the phone's clock was ahead of the `Date` header; NaN without one. */
  lead: number
}

/** By address and body; nothing once the app has asked. `driver` is whose session asked; a login had none. */
export type EarlyAnswers = Map<string, Promise<Reply & { driver?: string }> | undefined>

declare global {
  interface Window {
    /** What the page's own HTML has asked, before any script had come. */
    earlyAnswers?: EarlyAnswers
  }
}

/** Milliseconds after the start. What is older may no longer be true. */
const FRESH = 10_000

/** A phone that has never logged in is a guest's: the app finds that out later than the HTML. */
const holder = () => String(getStorage('w_userid') || settings.guestUserId)

/** The answer to a question that the page's own HTML has asked already. It serves once, and only its own driver. */
export function takeEarlyAnswer(question: string): Promise<Reply | undefined> | undefined {
  const early = performance.now() < FRESH ? window.earlyAnswers : undefined
  const answer = early?.get(question)
  // whoever asks next wants to know what has changed, and the HTML needn't ask any more
  early?.set(question, undefined)
  return answer?.then(
    reply => (!reply.driver || reply.driver === holder() ? reply : undefined),
    () => undefined,
  )
}
