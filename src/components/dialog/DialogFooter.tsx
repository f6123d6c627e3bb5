import styles from './dialog.module.css'

interface DialogButton {
  text: string
  color?: string
  bold?: boolean
  onClick: () => void
}

/** The row of one or two buttons at the foot of a dialog's card. */
export function DialogFooter({ buttons }: { buttons: DialogButton[] }) {
  return (
    <div className={styles.footer}>
      {buttons.map(({ text, color, bold, onClick }) => (
        <button key={text} type="button" style={{ color, fontWeight: bold ? 700 : undefined }} onClick={onClick}>
          {text}
        </button>
      ))}
    </div>
  )
}
