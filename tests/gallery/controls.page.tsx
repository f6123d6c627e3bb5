/*
 * Shows a radio button, a switch and a popup whose state is held by the page. RadioBtn only
 * signals a click, so the page works out the new value itself. SlideSwitch and PopupContainer get
 * the state setters directly, so whatever value they pass becomes the new state.
 */
import { useState } from 'react'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { SlideSwitch } from '@/components/controls/SlideSwitch'
import styles from './gallery.module.css'

export default function Controls() {
  const [agreed, setAgreed] = useState(false)
  const [on, setOn] = useState(false)
  // Twenty lines are put into the popup, to show how it handles content longer than a few rows.
  const [open, setOpen] = useState(false)
  return (
    <div className={styles.stack}>
      <div className={styles.row}>
        <RadioBtn label="同意协议" active={agreed} onClick={() => setAgreed(!agreed)} />
        我已阅读并同意《用户协议》
      </div>
      <div className={styles.row}>
        <SlideSwitch label="接收通知" status={on} switchHandle={setOn} />
        接收通知
      </div>
      <button type="button" className={styles.button} onClick={() => setOpen(true)}>
        选择车型
      </button>
      <PopupContainer show={open} title="选择车型" handleClose={setOpen}>
        {Array.from({ length: 20 }, (_, index) => `第 ${index + 1} 种车型`).map(name => (
          <p key={name} className={styles.text}>
            {name}
          </p>
        ))}
      </PopupContainer>
    </div>
  )
}
