import { get, post } from './endpoint'
import type { Id, Numeric } from './records'
import { withFixed } from './withFixed'

export interface FeedbackRecord {
  feedbackId: Id
  questionType: string
  questionContent: string
  /** 1: the operator has replied. */
  status: number
  feedbackTime: string
  replyContent?: string
  replyTime?: string
}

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
  /** JSON text: the answer to each question. */
  data: string
}

export const saveFeedback = withFixed<NewFeedback, unknown>(post('/evaluation/feedback/app/save'), { platform: 'APP' })

export const getFeedbackList = get<
  { currentPage: number; pageSize: number },
  { list: FeedbackRecord[]; total: Numeric } | null
>('/evaluation/feedback/app/page')

export const getFeedbackDeatail = get<{ feedbackId: Id }, FeedbackRecord | null>('/evaluation/feedback/app/getDetail')

export const setFeedbackfroth = post<FormRecord>('/template/formDataRecord/submit')
