/** What the controller of a bay reports beside the mere change of its state. */
export type BayMessage =
  'resetDone' | 'resetFirst' | 'pressureAbnormal' | 'deviceAbnormal' | 'obstacle' | 'moveBlock' | 'stop' | 'serviceEnd'

const codes: Record<string, BayMessage | undefined> = {
  1001: 'obstacle',
  1003: 'deviceAbnormal',
  1004: 'moveBlock',
  1007: 'stop',
  1010: 'resetDone',
  1017: 'resetFirst',
  1018: 'deviceAbnormal',
  1020: 'deviceAbnormal',
  1024: 'pressureAbnormal',
  1025: 'pressureAbnormal',
}

/** Nothing for a message that says nothing to the driver. */
export function readBayMessage(text: string): BayMessage | undefined {
  try {
    const { orderId, msg, code } = JSON.parse(text)
    return orderId && msg === '服务结束' ? 'serviceEnd' : codes[code]
  } catch {
    return undefined
  }
}
