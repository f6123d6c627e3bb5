/*
 * Gives the texts of the dialog for each fault of the arm and for the end of the service, keyed by
 * the notice's name.
 */
import type { ArmFault } from '@/api/armEvents'

const REFUND = '剩余费用会原路返还到您的账户'
const MAKE_ROOM = '车辆停偏或有障碍干扰，请调整车辆位置或移除障碍后重试'

/**
 * The satisfies check makes a fault without texts a type error.
 */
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
} satisfies Record<ArmFault | 'serviceEnd', object>

export type WashNotice = keyof typeof notices
