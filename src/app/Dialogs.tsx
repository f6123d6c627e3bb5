import { useStore } from 'zustand'
import { AppDialog } from '@/components/dialog/AppDialog'
import { DialogFooter } from '@/components/dialog/DialogFooter'
import { answerModal, dialogs } from '@/platform/dialogs'
import styles from './Dialogs.module.css'

/** What pages ask for with `showModal`, `showToast` and `showLoading`. */
export function Dialogs() {
  const { modals, notice } = useStore(dialogs)
  return (
    <>
      {modals.map(({ key, title, content, showCancel, cancelText = '取消', confirmText = '确定', ...modal }) => {
        const cancel = {
          text: cancelText,
          color: modal.cancelColor ?? '#000000',
          onClick: () => answerModal(key, { confirm: false, cancel: true }),
        }
        const confirm = {
          text: confirmText,
          color: modal.confirmColor ?? 'var(--confirm)',
          bold: true,
          onClick: () => answerModal(key, { confirm: true, cancel: false }),
        }
        return (
          <AppDialog
            key={key}
            visible
            title={title}
            noFooter
            onRequestClose={() => answerModal(key, { confirm: false, cancel: true, dismissed: true })}
          >
            <div className={styles.content}>{content}</div>
            <DialogFooter buttons={showCancel ? [cancel, confirm] : [confirm]} />
          </AppDialog>
        )
      })}
      {notice && (
        <div className={`${styles.notice} ${styles[notice.kind]}`} role="status">
          {notice.kind === 'loading' && <span className={styles.spinner} />}
          {notice.succeeded && (
            <svg className={styles.tick} viewBox="0 0 32 32" aria-hidden>
              <path d="m6 17 7 7L26 9" />
            </svg>
          )}
          {notice.text}
        </div>
      )}
    </>
  )
}
