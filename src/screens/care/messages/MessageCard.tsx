/*
 * Draws one message as a single button with its icon, title, time and text. It holds no state: a
 * tap goes to onOpen.
 */
import type { Message } from '@/api/messageCentre'
import { AppImage } from '@/components/pictures/AppImage'
import { getDateFormat } from '@/utils/dates'
import styles from './messages.module.css'

interface MessageCardProps {
  message: Message
  icon?: string
  onOpen: () => void
}

/**
 * The unread mark needs isRead to be exactly false, so a raw '0' or a missing value shows none.
 */
export function MessageCard({ message, icon, onOpen }: MessageCardProps) {
  return (
    <button type="button" className={styles.card} onClick={onOpen}>
      <span className={styles.icon}>
        <AppImage src={icon} mode="widthFix" />
        {message.isRead === false && <i role="img" aria-label="未读" />}
      </span>
      <span className={styles.head}>
        <strong>{message.taskName}</strong>
        <small>{getDateFormat(message.createTime, 'Y/M/D H:I:S')}</small>
      </span>
      <span className={styles.text}>{message.text}</span>
    </button>
  )
}
