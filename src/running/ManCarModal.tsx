/*
 * Shows the driver two pieces of advice before the wash: stay in the car, and keep it from moving.
 * The caller decides through `show` when the dialog appears; closing it tells the caller and also
 * leaves a flag in storage. The component doesn't read that flag itself.
 */
import { DialogFooter } from '@/components/dialog/DialogFooter'
import { DialogModel } from '@/components/dialog/DialogModel'
import { setStorage } from '@/platform/storage'
import styles from './dialogs.module.css'

interface ManCarModalProps {
  show: boolean
  onClose: () => void
}

export function ManCarModal({ show, onClose }: ManCarModalProps) {
  // Used by the button and by the dialog's own toggle, so both ways of closing set the flag.
  function dismiss() {
    onClose()
    setStorage('Q_CWMini_ForbidGetOffCar', true)
  }
  return (
    <DialogModel show={show} toggleShow={dismiss} label="温馨提示">
      <div className={styles.notice}>
        <h2>温馨提示</h2>
        <div className={styles.advice}>
          <StayInside />
          <div>
            <h3>请不要下车</h3>
            <p>请在进入洗车机前，先收好后视镜、雨刮、天线、油箱盖，进入后请不要下车。</p>
          </div>
        </div>
        <div className={styles.advice}>
          <KeepStill />
          <div>
            <h3>禁止移动车辆</h3>
            <p>可以不熄火，但一定要拉手刹、挂P档，防止车辆移动。</p>
          </div>
        </div>
        <DialogFooter buttons={[{ text: '知道了', onClick: dismiss }]} />
      </div>
    </DialogModel>
  )
}

/**
 * Hidden from screen readers, as the heading beside it says the same. A `const` may stand below
 * the component that uses it, because it is read only on rendering, after the module has loaded.
 */
const StayInside = () => (
  <svg viewBox="0 0 80 80" aria-hidden>
    <rect width="80" height="80" rx="12" fill="#fff3dc" />
    <path d="M10 62V42l14-20h32l14 20v20Z" fill="#ffd000" />
    <path d="M18 42 28 27h24l10 15Z" fill="#f4fbff" />
    <circle cx="40" cy="33" r="5" fill="#f0b58c" />
    <path d="M31 42q1-5 9-5t9 5Z" fill="#3f78b5" />
    <path d="M24 54h32" stroke="#2f333a" strokeWidth="4" strokeLinecap="round" />
  </svg>
)

/**
 * A letter P inside a red ring, matching the advice to shift into P.
 */
const KeepStill = () => (
  <svg viewBox="0 0 80 80" aria-hidden>
    <rect width="80" height="80" rx="12" fill="#e6f3fc" />
    <circle cx="40" cy="40" r="25" fill="#fff" stroke="#d3261b" strokeWidth="5" />
    <path d="M33 54V27h9a8 8 0 0 1 0 16h-9" fill="none" stroke="#2f333a" strokeWidth="6" strokeLinejoin="round" />
  </svg>
)
