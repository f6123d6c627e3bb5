/*
 * Turns the gate's current dialog kind into one ModalCard, or into nothing while there is no kind.
 * Each entry pairs its text with what the button does: go home, reset, reset although the bay is
 * taken, or just close.
 */
import { ModalCard } from '@/components/dialog/ModalCard'
import { gotoHomePage } from '@/models/homePage'
import resetTip from '../shared/resetTip.svg'
import { takenBay } from '../shared/takenBay'
import type { GateDialogKind } from './useGateDialog'

interface GateDialogsProps {
  kind?: GateDialogKind
  onClose: () => void
  /**
   * isFree is true when the driver has already confirmed the reset of a taken bay, so that
   * question is not asked twice.
   */
  onReset: (isFree?: boolean) => void
}

export function GateDialogs({ kind, onClose, onReset }: GateDialogsProps) {
  function goHome() {
    onClose()
    gotoHomePage()
  }
  const cards = {
    locked: { title: '设备已锁定，暂时无法服务', btnText: '返回', confirmFn: goHome },
    noSelfService: { title: '自助未开启或已过期，无法服务', btnText: '返回', confirmFn: goHome },
    reset: { title: '确认安全后复位', img: resetTip, cancel: true, btnText: '立即复位', confirmFn: () => onReset() },
    taken: { ...takenBay, confirmFn: () => onReset(true) },
    far: {
      title: '定位距离过远',
      info: '您的定位与设备距离过远，为了避免安全风险，该功能需要到现场操作。',
      btnText: '知道了',
      confirmFn: onClose,
    },
  }
  // The key gives each kind a fresh card when one dialog directly follows another.
  return kind && <ModalCard key={kind} show {...cards[kind]} hideFn={onClose} />
}
