import { get, PATIENT, post } from './endpoint'
import { asSent, flag, list, number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const feedback = record({
  feedbackId: asSent<Id>,
  questionType: text,
  questionContent: text,
  status: flag,
  feedbackTime: text,
  replyContent: text,
  replyTime: text,
})
export type SentFeedback = Sent<typeof feedback>
export type FeedbackRecord = ReturnType<typeof feedback>

const feedbackPage = record({ list: list(feedback), total: number })

interface NewFeedback {
  questionType: string
  questionContent: string
  pictureUrlList: string[]
  mobile: string
}

export interface FormRecord {
  formId: string
  formVersion: number
  phone?: string
  submitter?: string
  submitterId?: Id
  /** The answers to all questions as JSON text. */
  data: string
}

export const saveFeedback = withFixed<NewFeedback, unknown>(post('/evaluation/feedback/app/save', PATIENT), {
  platform: 'APP',
})

export const getFeedbackList = reading(
  get<{ currentPage: number; pageSize: number }, Sent<typeof feedbackPage> | null>('/evaluation/feedback/app/page'),
  feedbackPage,
)

export const getFeedbackDeatail = reading(
  get<{ feedbackId: Id }, SentFeedback | null>('/evaluation/feedback/app/getDetail'),
  feedback,
)

export const setFeedbackfroth = post<FormRecord>('/template/formDataRecord/submit', PATIENT)
