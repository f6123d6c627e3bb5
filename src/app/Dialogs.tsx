import { useEffect } from 'react'
import { useStore } from 'zustand'
import { AppDialog } from '@/components/dialog/AppDialog'
import { answerModal, dialogs, showToast } from '@/platform/dialogs'
import styles from './Dialogs.module.css'

const TIME_TO_READ = 6000

/** Shows the text of a dialog as a toast, so that no dialog covers the button that stops a machine. */
function PassingNews({ id, content = '' }: { id: number; content?: string }) {
  useEffect(() => {
    answerModal(id, { confirm: false, cancel: false, dismissed: true })
    showToast(content, { duration: TIME_TO_READ })
  }, [id, content])
  return null
}

interface DialogsProps {
  movesMachine?: boolean
}

export function Dialogs({ movesMachine }: DialogsProps) {
  const { modals, toast, overlays } = useStore(dialogs)
  const passing = movesMachine ? modals.filter(({ passes }) => passes) : []
  const overlay = overlays.at(-1)
  return (
    <>
      {passing.map(({ key, content }) => (
        <PassingNews key={key} id={key} content={content} />
      ))}
      {modals
        .filter(modal => !passing.includes(modal))
        .map(({ key, title, content, showCancel, cancelText, confirmText, cancelColor, confirmColor }) => (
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
