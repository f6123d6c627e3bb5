import { get, post } from './endpoint'
import type { Id } from './records'

export interface GradeConfigItem {
  id: Id
  name: string
}

/** A short remark that goes with a number of stars. */
export interface LabelConfigItem {
  id: Id
  name?: string
  /** Stands in for a missing name. */
  labelName?: string
  groupName?: string
  gradeId: Id
}

export interface EvaluationSaveRequest {
  orderId: Id
  factoryId: Id
  content: string
  /** Whole addresses of photos. */
  annexUrls: string[]
  grades: { gradeId: Id; gradeValue: number }[]
  labels: Id[]
}

export interface EvaluationDetail<Label = string> {
  grades: { name: string; value: number }[]
  labels: Label[]
  content: string
  annexUrls: string[]
}

export interface EvaluationLotteryResult {
  level: number
  levelDesc: string
  ticketPackageName: string
}

export const queryGradeConfigApi = get<void, GradeConfigItem[] | null>('/evaluation/gradeConfig/query')

export const queryLabelConfigApi = get<{ gradeId: Id; gradeValue: number }, LabelConfigItem[] | null>(
  '/evaluation/labelConfig/query',
)

export const saveEvaluationApi = post<EvaluationSaveRequest, { evaluationId: Id } | null>('/evaluation/evaluation/save')

/** A saved evaluation may come with nothing for a list. */
export const evaluationOf = <Label>(saved: Partial<EvaluationDetail<Label>>): EvaluationDetail<Label> => ({
  grades: saved.grades ?? [],
  labels: saved.labels ?? [],
  content: saved.content ?? '',
  annexUrls: saved.annexUrls ?? [],
})

export const queryEvaluationApi = get<{ orderId: Id }, EvaluationDetail | null>('/evaluation/evaluation/query')

/** With the labels' whole records. */
export const queryEvaluation2Api = get<{ orderId: Id }, EvaluationDetail<LabelConfigItem> | null>(
  '/evaluation/evaluation/queryDetail',
)

/** Draws a prize for an evaluation. */
export const queryEvaluationlotteryApi = get<{ evaluationId: Id }, EvaluationLotteryResult | null>(
  '/evaluation/evaluation/lottery',
)

/** Whether a station gives prizes for evaluations. */
export const getReviewsGiftsApi = get<{ factoryId: Id }, boolean | null>(
  '/evaluation/evaluation/getEvaluationLotteryFactoryIds',
)
