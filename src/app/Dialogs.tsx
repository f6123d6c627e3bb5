import { useStore } from 'zustand'
import { AppDialog } from '@/components/dialog/AppDialog'
import { answerModal, dialogs, shownOverlay } from '@/platform/dialogs'
import { pageStack } from '@/platform/pageStack'
import styles from './Dialogs.module.css'

export function Dialogs() {
  const { modals, toast } = useStore(dialogs)
  const overlay = useStore(pageStack, shownOverlay)
  return (
    <>
      {modals.map(({ key, title, content, showCancel, cancelText, confirmText, cancelColor, confirmColor }) => (
        <AppDialog
          key={key}
          show
          title={title}
          noCancel={!showCancel}
          cancelText={cancelText}
          cancelTextColor={cancelColor ?? '#000000'}
          okText={confirmText}
          okTextColor={confirmColor ?? '#3cc51f'}
          okTextBold
          onCancel={() => answerModal(key, { confirm: false, cancel: true })}
          onOk={() => answerModal(key, { confirm: true, cancel: false })}
          onRequestClose={() => answerModal(key, { confirm: false, cancel: true, dismissed: true })}
        >
          <p className={`${styles.content} ${title ? '' : styles.untitled}`}>{content}</p>
        </AppDialog>
      ))}
      {overlay && (
        <div className={`${styles.notice} ${styles.loading}`} role="status">
          <span className="spinner" />
          {overlay.text}
          {overlay.detail && <small>{overlay.detail}</small>}
        </div>
      )}
      {toast && (
        <div className={`${styles.notice} ${styles.toast}`} role="status">
          {toast.succeeded && (
            <svg className={styles.tick} viewBox="0 0 32 32" aria-hidden>
              <path d="m6 17 7 7L26 9" />
            </svg>
          )}
          {toast.text}
        </div>
      )}
    </>
  )
}
