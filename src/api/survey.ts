import { get, PATIENT, post } from './endpoint'
import { asSent, list, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const tags = list(record({ tagId: asSent<number>, tagName: text }))
export type SurveyTag = ReturnType<typeof tags>[number]

/** Whether the driver would recommend the service to friends. */
export const Recommends = { no: '0', yes: '1', perhaps: '2' } as const

export const SurveySource = { surveyPage: 1, wayToStation: 2, order: 3 } as const
export type SurveySource = (typeof SurveySource)[keyof typeof SurveySource]

export interface SurveyAnswer {
  userId: Id
  mobile: string
  /** A value of `Recommends`; the survey page sends "1" to "5". */
  isRecommend: string
  source: SurveySource
  sourceDetail: string
  tagIds: number[]
  reason?: string
  content?: string
  type?: 2
}

export const getEvaluationTagList = reading(get<{ tagCode: string }, Sent<typeof tags>>('/evaluation/tag/list'), tags)

/** The answer is empty if the driver hasn't taken the survey yet. */
export const checkEvaluationNps = get<{ mobile: string }, unknown>('/evaluation/nps/checkIsSubmit')

export const saveEvaluationNps = withFixed<SurveyAnswer, unknown>(post('/evaluation/nps/save', PATIENT), {
  channel: 'APP',
})
