import { useCountdown } from '@/platform/timing'
import { chinaTime } from '@/utils/dates'
import styles from './invite.module.css'
import { clockOf } from './prizes'

interface CountdownProps {
  endTime?: string
  onDownOver?: () => void
}

/** How long an invitation still runs. */
export function Countdown({ endTime, onDownOver }: CountdownProps) {
  const end = chinaTime(endTime)
  const left = useCountdown(end || undefined, onDownOver)
  return (
    <p className={styles.countdown} role="timer">
      距离失效
      {clockOf(left).map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds keep their places
        <b key={place}>{part}</b>
      ))}
    </p>
  )
}
