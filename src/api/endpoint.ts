import { settings } from '@/constants/settings'
import type { Answer } from './answer'
import { type Method, type RequestOptions, request, TIMED_OUT, TIMEOUT } from './request'

/** No toast after a failure: the request is repeated anyway, or the screen shows the failure. */
export const QUIET: RequestOptions = { hiddenErrToast: true }

/**
 * For orders, payments and long commands: a driver who tries again too early may pay twice, or start a machine twice.
 * Also for feedback and the like, which would be there twice, and for pictures, because taking or uploading one needs
 * time.
 */
export const PATIENT: RequestOptions = { longest: TIMEOUT }

/** In milliseconds. A driver in front of a machine doesn't look at a blocked screen for a minute. */
const PATIENCE = 15_000

/** Paths without an answer in that time, until they have answered within it again. */
const slow = new Set<string>()

/** The last thing heard of the service was silence. Then all its paths may be slow, and each gets twice the time. */
let isSilent = false

const endpoint =
  (method: Method) =>
  <Query extends object | void = void, Data = unknown>(path: string, options?: RequestOptions) =>
  (data: Query): Promise<Answer<Data>> => {
    const began = performance.now()
    const longest = isSilent || slow.has(path) ? 2 * PATIENCE : PATIENCE
    const asked = request<Answer<Data>>(settings.serviceOrigin + path, (data ?? {}) as object, method, {
      longest,
      ...options,
    })
    asked.then(
      () => {
        if (performance.now() - began >= PATIENCE) return
        isSilent = false
        slow.delete(path)
      },
      failure => {
        if (failure !== TIMED_OUT) return
        isSilent = true
        slow.add(path)
      },
    )
    return asked
  }

export const get = endpoint('GET')
export const post = endpoint('POST')
export const postForm = endpoint('postFormData')
