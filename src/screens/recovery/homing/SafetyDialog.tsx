/*
 * The last question before the machine moves: the driver must tick the notice before the OK button
 * reaches `onConfirm`. Without the tick, OK only shows a toast and the parent hears nothing. The
 * notice itself opens on a page of its own.
 */
import { useState } from 'react'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { AppDialog } from '@/components/dialog/AppDialog'
import { pages } from '@/constants/pages'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { GantryScene } from '../shared/GantryScene'
import styles from './dialogs.module.css'

interface SafetyDialogProps {
  show: boolean
  onCancel: () => void
  onConfirm: () => void
}

export function SafetyDialog({ show, onCancel, onConfirm }: SafetyDialogProps) {
  // This state belongs to the component and not to one opening of the dialog. The sendHome page
  // keeps the component mounted and only changes `show`, so a tick is still there when the driver
  // cancels and opens the dialog again.
  const [agreed, setAgreed] = useState(false)
  return (
    <AppDialog
      show={show}
      title="安全提醒"
      cancelText="取消"
      okText="立即复位"
      okTextBold
      onCancel={onCancel}
      onOk={() => (agreed ? onConfirm() : showToast('请先同意复机须知'))}
    >
      <div className={styles.safety}>
        <p>
          洗车机即将移回原位，请确认
          <br />
          途中不会发生任何碰撞，保障人车安全
        </p>
        <div className={styles.picture}>
          <GantryScene gantry="moving" />
        </div>
        <div className={styles.notice}>
          <button type="button" aria-pressed={agreed} onClick={() => setAgreed(!agreed)}>
            <RadioBtn active={agreed} />
            我已阅读并同意
          </button>
          <button type="button" className={styles.link} onClick={() => navigateTo(pages.recovery.terms())}>
            《防撞胶条复机须知》
          </button>
        </div>
      </div>
    </AppDialog>
  )
}
