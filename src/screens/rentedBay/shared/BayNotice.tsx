/*
 * Turns a notice kind into one modal card. A table gives the texts for a kind and the names of the
 * actions behind its buttons, and the component looks those names up in the `actions` it is
 * handed. The table therefore holds no functions, and the caller decides what an action does.
 * Without a kind nothing is rendered.
 */
import type { ArmFault } from '@/api/armEvents'
import { ModalCard } from '@/components/dialog/ModalCard'
import emergency from './emergency.svg'

export type NoticeKind = ArmFault | 'serviceEnd' | 'timeEnd'

export interface NoticeActions {
  close: () => void
  extend: () => void
  endOrder: () => void
  leave: () => void
  reset: () => void
  /** After a fault the driver gets the money for the remaining time back. */
  resetAndEnd: () => void
}

interface Notice {
  title: string
  info?: string
  img?: string
  btnText: string
  confirm: keyof NoticeActions
  cancelText?: string
  /** For the cancel button and the back key. By default they only close the notice. */
  dismiss?: keyof NoticeActions
}

/**
 * Spread into both faults that end the wash. `as const` keeps 'resetAndEnd' a literal type, which
 * `keyof NoticeActions` requires.
 */
const refund = { info: '剩余费用会原路返还到您的账户', btnText: '复位并结束洗车', confirm: 'resetAndEnd' } as const
const inTheWay = '车辆停偏或有障碍干扰，请调整车辆位置或移除障碍后重试'

const notices: Record<NoticeKind, Notice> = {
  timeEnd: {
    title: '洗车时长已用完',
    btnText: '继续使用',
    confirm: 'extend',
    cancelText: '结束洗车',
    dismiss: 'endOrder',
  },
  serviceEnd: {
    title: '服务结束',
    info: '其他用户已接管洗车设备，本次洗车结束，如有疑问请联系客服',
    btnText: '知道了',
    confirm: 'leave',
  },
  pressureAbnormal: { title: '门店水压异常，暂时无法服务', ...refund },
  deviceAbnormal: { title: '设备异常，暂时无法服务', ...refund },
  obstacle: { title: '检测到障碍', info: inTheWay, btnText: '知道了', confirm: 'close' },
  moveBlock: { title: '洗车臂移动受阻', info: inTheWay, btnText: '复位', confirm: 'reset' },
  stop: { title: '已急停', img: emergency, btnText: '复位', confirm: 'reset' },
}

interface BayNoticeProps {
  kind?: NoticeKind
  minutes: number
  actions: NoticeActions
}

export function BayNotice({ kind, minutes, actions }: BayNoticeProps) {
  if (!kind) return null
  const { confirm, dismiss = 'close', cancelText, info, ...card } = notices[kind]
  // With 30 minutes the text starts with "30分钟时长"; with 0, as for an order whose minutes aren't
  // known, the number is left out.
  const used = `${minutes ? `${minutes}分钟` : ''}时长，已用完，如继续使用，请再次支付`
  return (
    <ModalCard
      key={kind}
      show
      {...card}
      info={kind === 'timeEnd' ? used : info}
      cancel={!!cancelText}
      cancelText={cancelText}
      confirmFn={actions[confirm]}
      hideFn={actions[dismiss]}
    />
  )
}
