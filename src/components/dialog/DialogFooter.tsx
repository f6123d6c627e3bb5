import styles from './dialog.module.css'

interface DialogButton {
  text: string
  /** Address of a small picture before the text. */
  icon?: string
  color?: string
  bold?: boolean
  onClick: () => void
}

/** The row of one or two buttons at the foot of a dialog's card. */
export function DialogFooter({ buttons }: { buttons: DialogButton[] }) {
  return (
    <div className={styles.footer}>
      {buttons.map(({ text, icon, color, bold, onClick }) => (
        <button key={text} type="button" style={{ color, fontWeight: bold ? 700 : undefined }} onClick={onClick}>
          {icon && <img src={icon} alt="" />}
          {text}
        </button>
      ))}
    </div>
  )
}
