/*
 * Shows the time left until endTime, split into parts by clockOf. onDownOver goes straight to the
 * counting hook and may be left out, as CouponsModal does.
 */
import { useCountdown } from '@/platform/timing'
import styles from './invite.module.css'
import { clockOf } from './prizes'

interface CountdownProps {
  endTime?: number
  onDownOver?: () => void
}

export function Countdown({ endTime, onDownOver }: CountdownProps) {
  const left = useCountdown(endTime, onDownOver)
  return (
    <p className={styles.countdown} role="timer">
      距离失效
      {clockOf(left).map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds never change places
        <b key={place}>{part}</b>
      ))}
    </p>
  )
}
