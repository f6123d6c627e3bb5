import { json, number, record, text } from './readers'

const PROVED = 1
const REFUSED = 0

const proof = json(record({ useStatus: number, tradeNo: text }))

/** An empty result means that the bank hasn't checked the driver yet. */
export function readProof(sent?: string | null): { tradeNo?: string; isRefused?: boolean } {
  const { useStatus, tradeNo } = proof(sent)
  if (useStatus === REFUSED) return { isRefused: true, tradeNo }
  return useStatus === PROVED && tradeNo ? { tradeNo } : {}
}
