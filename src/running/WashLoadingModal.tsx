/*
 * Shows a waiting dialog with the wash scene, the caller's text and a note below it. `show` is
 * fixed, so the caller ends the dialog by no longer rendering it.
 */
import { useEffect } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import { MACHINE_CODE } from '@/constants/machine'
import { reportEvent } from '@/models/reportEvent'
import styles from './dialogs.module.css'
import { WashScene } from './WashScene'

/** In seconds. For a longer wait, the driver sees no number. */
const LONG_WAIT = 30

interface WashLoadingModalProps {
  washLoadingText: string
  statusCode?: MACHINE_CODE
  /** The caller counts these seconds down. */
  startUpCountDown?: number
}

export function WashLoadingModal({ washLoadingText, statusCode, startUpCountDown = -1 }: WashLoadingModalProps) {
  // The empty list reports the event once per mount, not on every second of the countdown.
  useEffect(() => {
    reportEvent('wash_loading_show')
  }, [])
  // 29 down to 0 are shown; 30 or more, and the default of -1, give the insurance note instead.
  const tellsSeconds = startUpCountDown >= 0 && startUpCountDown < LONG_WAIT
  return (
    <DialogModel show label={washLoadingText}>
      <div className={styles.loading} role="status">
        <WashScene done={statusCode === MACHINE_CODE.CODE_DONE} />
        <p className={styles.text}>{washLoadingText}</p>
        {tellsSeconds ? (
          <p className={styles.note}>
            网络状况不佳，请您
            <br />
            再耐心等待<b>{startUpCountDown}s</b>
          </p>
        ) : (
          <p className={styles.note}>本次服务已投保</p>
        )}
      </div>
    </DialogModel>
  )
}
