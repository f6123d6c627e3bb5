import { settings } from '@/constants/settings'
import type { Answer } from './answer'
import { type Method, type RequestOptions, request } from './request'

/** No toast after a failure: the request is repeated anyway, or the screen shows the failure. */
export const QUIET: RequestOptions = { hiddenErrToast: true }

const endpoint =
  (method: Method) =>
  <Query extends object | void = void, Data = unknown>(path: string, options?: RequestOptions) =>
  (data: Query): Promise<Answer<Data>> =>
    request(settings.serviceOrigin + path, (data ?? {}) as object, method, options)

export const get = endpoint('GET')
export const post = endpoint('POST')
export const postForm = endpoint('postFormData')
