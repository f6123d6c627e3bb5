/**
 * Holds the dialog texts of the bay and sorts its raw messages by what they ask of the screen. A
 * message goes through newsOf, which tests for the plain '1', then for the end of the service, and
 * then looks the code up in a table.
 */
const REFUND = '剩余费用会原路返还到您的账户'
const MAKE_ROOM = '车辆停偏或有障碍干扰，请调整车辆位置或移除障碍后重试'

export const notices = {
  serviceEnd: {
    title: '服务结束',
    info: '其他用户已接管洗车设备，本次洗车结束，如有疑问请联系客服',
    btnText: '知道了',
  },
  pressureAbnormal: { title: '门店水压异常，暂时无法服务', info: REFUND, btnText: '知道了' },
  deviceAbnormal: { title: '设备异常，暂时无法服务', info: REFUND, btnText: '知道了' },
  obstacle: { title: '检测到障碍', info: MAKE_ROOM, btnText: '知道了' },
  moveBlock: { title: '洗车臂移动受阻', info: MAKE_ROOM, btnText: '复位' },
  stop: { title: '已急停', info: undefined, btnText: '复位' },
} as const
export type Notice = keyof typeof notices

/** What a message of the bay asks of the screen. */
type News = 'read' | 'serviceEnd' | 'solved' | 'resetFirst' | { notice: Notice } | undefined

const byCode: Record<string, News> = {
  '1010': 'solved',
  '1024': { notice: 'pressureAbnormal' },
  '1025': { notice: 'pressureAbnormal' },
  '1003': { notice: 'deviceAbnormal' },
  '1020': { notice: 'deviceAbnormal' },
  '1018': { notice: 'deviceAbnormal' },
  '1001': { notice: 'obstacle' },
  '1004': { notice: 'moveBlock' },
  '1007': { notice: 'stop' },
  '1017': 'resetFirst',
}

/**
 * The code may be a number or a string, as String makes both the same key: {"code":1004} gives the
 * moveBlock notice. A JSON null becomes an empty object, and text that doesn't parse gives
 * undefined.
 */
export function newsOf(message: string): News {
  if (message === '1') return 'read'
  try {
    const { orderId, msg, code } = JSON.parse(message) ?? {}
    return orderId && msg === '服务结束' ? 'serviceEnd' : byCode[String(code)]
  } catch {
    return undefined
  }
}
