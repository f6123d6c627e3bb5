import { get, post } from './endpoint'
import { asSent, list, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const tags = list(record({ tagId: asSent<number>, tagName: text }))
export type SurveyTag = ReturnType<typeof tags>[number]

export interface SurveyAnswer {
  userId: Id
  mobile: string
  /** "1" yes, "2" neutral, "0" no; of the survey page, "1" to "5". */
  isRecommend: string
  /** 1 the survey page, 2 the way to a station, 3 an order. */
  source: 1 | 2 | 3
  /** The station or the order. */
  sourceDetail: string
  tagIds: number[]
  reason?: string
  content?: string
  type?: 2
}

export const getEvaluationTagList = reading(get<{ tagCode: string }, Sent<typeof tags>>('/evaluation/tag/list'), tags)

/** Answers with nothing until the driver has taken the survey. */
export const checkEvaluationNps = get<{ mobile: string }, unknown>('/evaluation/nps/checkIsSubmit')

export const saveEvaluationNps = withFixed<SurveyAnswer, unknown>(post('/evaluation/nps/save'), { channel: 'APP' })
