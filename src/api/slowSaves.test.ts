/*
 * Runs each save against a service that takes 50 seconds of faked time, and checks that the caller
 * gets its success and not a failure that invites a second try.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { saveOrderEvaluationApi } from './bayOrders'
import { queryEvaluationlotteryApi, saveEvaluationApi } from './evaluation'
import { saveFeedback, setFeedbackfroth } from './feedback'
import { openInvoice } from './invoices'
import { saveEvaluationNps } from './survey'
import { microUpdateUserInfoApi } from './user'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test.each(
  Object.entries({
    feedback: saveFeedback,
    'an answer about the foam': setFeedbackfroth,
    'an evaluation': saveEvaluationApi,
    'the draw for it': queryEvaluationlotteryApi,
    'a rating of a bay': saveOrderEvaluationApi,
    'a survey': saveEvaluationNps,
    'an invoice': openInvoice,
    'a change of the profile': microUpdateUserInfoApi,
  }),
)('%s that the service books after 50 seconds isn’t sent twice', async (_, save) => {
  vi.useFakeTimers()
  // 50 seconds lie within the 60 that `inAMinute` waits. An endpoint with a shorter limit would
  // fail before this answer arrives.
  vi.stubGlobal('fetch', async () => {
    await new Promise(resolve => setTimeout(resolve, 50_000))
    return Response.json({ code: 200, data: null })
  })
  // The catch is attached before the clock moves, so an early failure becomes a value that the
  // last check can show, and not an unhandled rejection.
  const answer = (save as (data: object) => Promise<unknown>)({}).catch(failure => failure)
  await vi.advanceTimersByTimeAsync(50_000)
  expect(await answer).toMatchObject({ code: 200 })
})
