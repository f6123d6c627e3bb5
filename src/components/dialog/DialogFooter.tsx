import styles from './dialog.module.css'

interface DialogButton {
  text: string
  icon?: string
  color?: string
  bold?: boolean
  onClick: () => void
}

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
