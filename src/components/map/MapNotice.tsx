/*
 * Shows a short message on the map, with a button if there is something to do about it.
 */
import styles from './map.module.css'

interface MapNoticeProps {
  text: string
  action?: { text: string; run: () => void }
}

export const MapNotice = ({ text, action }: MapNoticeProps) => (
  <p className={styles.notice} role="status">
    {text}
    {action && (
      <button type="button" onClick={action.run}>
        {action.text}
      </button>
    )}
  </p>
)
