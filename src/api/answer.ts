import { inShortTime } from '@/utils/inTime'

/** The operator's services fill different fields; `succeeded` and `messageOf` know them all. */
export interface Answer<Data = unknown> {
  code?: number | string
  status?: number | string
  success?: boolean
  data: Data
  msg?: string
  info?: string
  message?: string
}

type Envelope = Omit<Answer, 'data'> | null | undefined

export const succeeded = (answer: Envelope) =>
  !!answer && (String(answer.code) === '200' || String(answer.status) === '1' || answer.success === true)

export const codeOf = (answer: unknown) =>
  typeof answer === 'object' && answer && 'code' in answer ? String(answer.code) : undefined

export const messageOf = (answer: Envelope) =>
  [answer?.msg, answer?.info, answer?.message].find(text => text && typeof text === 'string') ?? ''

export const loginExpired = (answer: Envelope) => String(answer?.status) === '-999' || String(answer?.code) === '401'

export const lacksPermission = (answer: Envelope) => String(answer?.status) === '-9999'

/** False if no answer came: the service may have done what it was asked to do. */
export const wasRefused = (failure: unknown): failure is Answer =>
  typeof failure === 'object' &&
  !!failure &&
  !('errMsg' in failure) &&
  ['code', 'status', 'success'].some(field => field in failure)

/** The network has lost the question or its answer. False after a timeout, because asking again would take as long. */
export const wasLost = (failure: unknown) => {
  const { errMsg = '', status } = (failure ?? {}) as { errMsg?: string; status?: number }
  return /^request:fail(?! timeout)/.test(errMsg) && !status
}

/**
 * For what must not be done twice: after a failure, `find` looks for what the service has done all the same. It also
 * refuses what has reached it late at an earlier try.
 */
export const orFound = <Result, Found>(asked: Promise<Result>, find: () => Promise<Found>) =>
  asked.catch(async failure => {
    const found = await inShortTime(find()).catch(() => undefined)
    if (!found) throw failure
    return found
  })

export function failureText(failure: unknown, otherwise = '网络异常，请重试') {
  if (typeof failure === 'string' && failure) return failure
  return (!(failure instanceof Error) && messageOf(failure as Envelope)) || otherwise
}

export async function listOf<Item>(asked: Promise<Answer<Item[] | null>>) {
  const list = (await dataOf(asked)) ?? []
  if (!Array.isArray(list)) throw new Error('no list')
  return list
}

export async function dataOf<Data>(asked: Promise<Answer<Data>>) {
  const answer = await asked
  if (!succeeded(answer)) throw answer
  return answer.data
}

export const NO_RECORD = new Error('no record')

export async function recordOf<Data>(asked: Promise<Answer<Data | null>>) {
  const record = await dataOf(asked)
  if (!record) throw NO_RECORD
  return record
}
