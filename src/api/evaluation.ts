import { get, PATIENT, post, QUIET } from './endpoint'
import { asSent, flag, list, maybe, number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const gradeConfig = record({ id: text, name: text })
export type SentGradeConfig = Sent<typeof gradeConfig>

const label = record({
  id: text,
  name: text,
  labelName: text,
  groupName: text,
  gradeId: text,
})
export type SentLabelConfig = Sent<typeof label>
export type LabelConfigItem = ReturnType<typeof label>

export interface EvaluationSaveRequest {
  orderId: Id
  factoryId: Id
  content: string
  /** Full addresses of the photos, not their keys. */
  annexUrls: string[]
  grades: { gradeId: Id; gradeValue: number }[]
  labels: Id[]
}

const grades = list(record({ name: text, value: number }))
const evaluation = record({ grades, labels: list(text), content: text, annexUrls: list(text) })
export type EvaluationDetail = ReturnType<typeof evaluation>

const labelledEvaluation = record({ grades, labels: list(label), content: text, annexUrls: list(text) })
export type LabelledEvaluation = ReturnType<typeof labelledEvaluation>

const lottery = record({ level: number, levelDesc: text, ticketPackageName: text })
export type SentLotteryResult = Sent<typeof lottery>
export type EvaluationLotteryResult = ReturnType<typeof lottery>

const gradeConfigs = list(gradeConfig)

export const queryGradeConfigApi = reading(
  get<void, Sent<typeof gradeConfigs>>('/evaluation/gradeConfig/query'),
  gradeConfigs,
)

const labels = list(label)

export const queryLabelConfigApi = reading(
  get<{ gradeId: Id; gradeValue: number }, Sent<typeof labels>>('/evaluation/labelConfig/query'),
  labels,
)

export const saveEvaluationApi = reading(
  post<EvaluationSaveRequest, { evaluationId?: Id } | null>('/evaluation/evaluation/save', PATIENT),
  record({ evaluationId: asSent<Id | undefined> }),
)

export const queryEvaluationApi = reading(
  get<{ orderId: Id }, Sent<typeof evaluation> | null>('/evaluation/evaluation/query'),
  evaluation,
)

export const queryEvaluation2Api = reading(
  get<{ orderId: Id }, Sent<typeof labelledEvaluation> | null>('/evaluation/evaluation/queryDetail', QUIET),
  labelledEvaluation,
)

export const queryEvaluationlotteryApi = reading(
  get<{ evaluationId: Id }, SentLotteryResult | null>('/evaluation/evaluation/lottery', PATIENT),
  maybe(lottery),
)

export const getReviewsGiftsApi = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/evaluation/evaluation/getEvaluationLotteryFactoryIds'),
  flag,
)
