import { AppImage } from '@/components/pictures/AppImage'
import { chinaTime, getDateFormat } from '@/utils/dates'
import { isUnread, type Message } from './message'
import styles from './messages.module.css'

interface MessageCardProps {
  message: Message
  /** Address of the category's icon. */
  icon?: string
  onOpen: () => void
}

export function MessageCard({ message, icon, onOpen }: MessageCardProps) {
  const unread = isUnread(message)
  return (
    <button type="button" className={styles.card} onClick={onOpen}>
      <span className={styles.icon}>
        <AppImage src={icon} mode="widthFix" />
        {unread && <i role="img" aria-label="未读" />}
      </span>
      <strong>{message.taskName}</strong>
      <small>{getDateFormat(chinaTime(message.createTime), 'Y/M/D H:I:S')}</small>
      <span className={styles.text}>{message.text}</span>
    </button>
  )
}
