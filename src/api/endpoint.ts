import { settings } from '@/constants/settings'
import type { Answer } from './answer'
import { type Method, type RequestOptions, request } from './request'

/** Asked again and again, or told by the screen: no toast for each failure. */
export const QUIET: RequestOptions = { hiddenErrToast: true }

/** A function that asks one endpoint of the operator's service. */
const endpoint =
  (method: Method) =>
  <Query extends object | void = void, Data = unknown>(path: string, options?: RequestOptions) =>
  (data: Query): Promise<Answer<Data>> =>
    request(settings.serviceOrigin + path, (data ?? {}) as object, method, options)

export const get = endpoint('GET')
export const post = endpoint('POST')
export const postForm = endpoint('postFormData')
