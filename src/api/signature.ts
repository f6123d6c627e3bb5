import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

export interface SignedCall {
  method: 'GET' | 'POST'
  /** The part after "/ext/client/". */
  path: string
  /** In milliseconds. */
  timestamp: number
  data: object
}

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/** The refuelling service refuses calls without it. Values that are empty, 0 or false aren't signed. */
export function signatureOf({ method, path, timestamp, data }: SignedCall, key: string) {
  const given = Object.entries(data).filter(([, value]) => value)
  const signed = {
    request_path: `/ext/client/${path}`,
    request_method: method,
    timestamp,
    ...Object.fromEntries(given),
  }
  const text = Object.entries(signed)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([name, value]) => `${name}=${textOf(value)}&`)
    .join('')
  return bytesToHex(md5(utf8ToBytes(`${text}key=${key}`))).toUpperCase()
}
