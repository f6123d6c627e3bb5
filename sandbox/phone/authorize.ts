import type { NativeParts } from '../../src/platform/native'

const FAILURES = {
  refused: { code: -2, message: '用户拒绝授权' },
  failed: { code: -1, message: '授权失败' },
}

/** The sheet is loaded only when it is needed, to keep the app's start quick. */
export const authorizeInWechat: NativeParts['wechat']['authorize'] = async () => {
  const outcome = await (await import('./AuthorizeSheet')).askInSheet()
  if (typeof outcome === 'string') throw FAILURES[outcome]
  return outcome
}
