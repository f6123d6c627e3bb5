/*
 * Opens the share sheet on demand and turns 'failed' into a thrown error object.
 */
import type { NativeParts } from '../../src/platform/native'

export const shareInWechat: NativeParts['wechat']['shareMiniProgram'] = async card => {
  if ((await (await import('./ShareSheet')).shareInSheet(card)) === 'failed') throw { code: -1, message: '分享失败' }
}
