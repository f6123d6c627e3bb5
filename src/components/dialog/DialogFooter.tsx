/*
 * Draws the row of buttons under a dialog in the order of the array. The text serves as the React
 * key, so two buttons of one footer need different texts. A missing colour or weight leaves the
 * stylesheet's value in force.
 */
import styles from './dialog.module.css'

interface DialogButton {
  text: string
  icon?: string
  color?: string
  bold?: boolean
  /** It stops a machine. */
  stops?: boolean
  onClick: () => void
}

export function DialogFooter({ buttons }: { buttons: DialogButton[] }) {
  return (
    <div className={styles.footer}>
      {buttons.map(({ text, icon, color, bold, stops, onClick }) => (
        <button
          key={text}
          type="button"
          className={stops ? styles.stop : undefined}
          style={{ color, fontWeight: bold ? 700 : undefined }}
          data-every-tap={stops}
          onClick={onClick}
        >
          {icon && <img src={icon} alt="" />}
          {text}
        </button>
      ))}
    </div>
  )
}
