/** What the operator's service answers. Its families fill different fields; `succeeded` and `messageOf` know them all. */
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

/** The code by which the service says what is the matter, as text. */
export const codeOf = (answer: unknown) =>
  typeof answer === 'object' && answer && 'code' in answer ? String(answer.code) : undefined

export const messageOf = (answer: Envelope) => answer?.msg || answer?.info || answer?.message || ''

export const loginExpired = (answer: Envelope) => String(answer?.status) === '-999' || String(answer?.code) === '401'

export const lacksPermission = (answer: Envelope) => String(answer?.status) === '-9999'

/** Whether the service has answered and said no; without an answer nobody knows what became of the request. */
export const wasRefused = (failure: unknown): failure is Answer =>
  typeof failure === 'object' &&
  !!failure &&
  !('errMsg' in failure) &&
  ['code', 'status', 'success'].some(field => field in failure)

/** What to tell the driver of a request that failed outright: the service's own words where there are any. */
export function failureText(failure: unknown, otherwise = '网络异常，请重试') {
  if (typeof failure === 'string' && failure) return failure
  return (!(failure instanceof Error) && messageOf(failure as Envelope)) || otherwise
}

/** The answer's list, which may come as nothing; fails when it is something else. */
export async function listOf<Item>(asked: Promise<Answer<Item[] | null>>) {
  const list = (await dataOf(asked)) ?? []
  if (!Array.isArray(list)) throw new Error('no list')
  return list
}

/** The answer's data; fails with the answer when the service refused. */
export async function dataOf<Data>(asked: Promise<Answer<Data>>) {
  const answer = await asked
  if (!succeeded(answer)) throw answer
  return answer.data
}

export const NO_RECORD = new Error('no record')

/** The answer's record; fails also when there is none. */
export async function recordOf<Data>(asked: Promise<Answer<Data | null>>) {
  const record = await dataOf(asked)
  if (!record) throw NO_RECORD
  return record
}
