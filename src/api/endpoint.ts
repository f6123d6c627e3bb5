import { settings } from '@/constants/settings'
import { inTime } from '@/utils/inTime'
import type { Answer } from './answer'
import { inAMinute, type Method, type RequestOptions, request } from './request'

/** No toast after a failure: the request is repeated anyway, or the screen shows the failure. */
export const QUIET: RequestOptions = { hiddenErrToast: true }

/**
 * For orders, payments and long commands: a driver who tries again too early may pay twice, or start a machine twice.
 * Also for feedback and the like, which would be there twice, and for pictures, because taking or uploading one needs
 * time.
 */
export const PATIENT: RequestOptions = { limit: inAMinute }

export const ORDER: RequestOptions = { ...PATIENT, isOrder: true }

/** In milliseconds. A driver in front of a machine doesn't look at a blocked screen for a minute. */
const PATIENCE = 15_000

/** Paths whose last answer took longer. */
const slow = new Set<string>()

/** The last answer of all took longer. Then every path may be slow. */
let isSlow = false

/**
 * An answer that comes after the driver was told of a failure still shows that the service is slow; the next one then
 * gets twice the time. After silence it doesn't: the network may have lost the question.
 */
const inUsualTime =
  (path: string) =>
  async <Reply>(answer: Promise<Reply>) => {
    const began = performance.now()
    const note = () => {
      isSlow = performance.now() - began >= PATIENCE
      if (isSlow) slow.add(path)
      else slow.delete(path)
    }
    answer.then(note, () => undefined)
    return inTime(answer, PATIENCE).catch(failure => {
      const isLate = failure.name === 'TimeoutError' && (isSlow || slow.has(path))
      if (isLate) return inTime(answer, PATIENCE)
      throw failure
    })
  }

const endpoint =
  (method: Method) =>
  <Query extends object | void = void, Data = unknown>(path: string, options?: RequestOptions) =>
  (data: Query): Promise<Answer<Data>> =>
    request(settings.serviceOrigin + path, (data ?? {}) as object, method, { limit: inUsualTime(path), ...options })

export const get = endpoint('GET')
export const post = endpoint('POST')
export const postForm = endpoint('postFormData')
