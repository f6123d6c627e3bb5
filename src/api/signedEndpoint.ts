/*
 * Builds endpoints for the refuelling service that add a timestamp and a signature to every call.
 * Method, path and options are bound once; each query is then stripped of absent values, signed
 * and sent.
 */
import { settings } from '@/constants/settings'
import type { Answer } from './answer'
import { get, post } from './endpoint'
import type { RequestOptions } from './request'
import { signatureOf } from './signature'

const signedEndpoint =
  (method: 'GET' | 'POST') =>
  <Query = void, Data = unknown>(path: string, options?: RequestOptions) => {
    // The address has "/hv" in front, but the signed path doesn't: `signatureOf` puts only
    // "/ext/client/" before `path`.
    const ask = (method === 'GET' ? get : post)<object, Data>(`/hv/ext/client/${path}`, options)
    return (query: Query): Promise<Answer<Data>> => {
      const timestamp = Date.now()
      // Drops null and undefined but keeps "", 0 and false: those are sent, though `signatureOf`
      // leaves them out of the signed text.
      const data = Object.fromEntries(Object.entries(query ?? {}).filter(([, value]) => value != null))
      const sign = signatureOf({ method, path, timestamp, data }, settings.refuelSigningKey)
      // The timestamp sent has to be the one that was signed, so it is taken once above. Failures
      // that aren't text, such as a timeout's `errMsg`, pass through unchanged.
      return ask({ ...data, sign, timestamp }).catch(reason => {
        // the service's refusals come as plain text, but callers expect an answer with a message
        throw typeof reason === 'string' && reason ? { code: 'refused', message: reason } : reason
      })
    }
  }

export const signedGet = signedEndpoint('GET')
export const signedPost = signedEndpoint('POST')
