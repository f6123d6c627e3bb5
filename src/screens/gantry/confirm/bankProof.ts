const PROVED = 1
const REFUSED = 0

/** What the bank says of a driver's identity: a number to pay with, a refusal, or nothing yet. */
export function readProof(text?: string | null): { tradeNo?: string; isRefused?: boolean } {
  try {
    const { useStatus, tradeNo } = JSON.parse(text || '{}') ?? {}
    if (useStatus != null && Number(useStatus) === REFUSED) return { isRefused: true, tradeNo }
    return Number(useStatus) === PROVED && tradeNo ? { tradeNo } : {}
  } catch {
    return {}
  }
}
