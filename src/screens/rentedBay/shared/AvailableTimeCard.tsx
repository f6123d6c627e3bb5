/*
 * Shows the time left at a bay and a button to extend it; while the seconds are undefined it shows
 * dashes and disables the button, but 0 seconds still allows extending.
 */
import { Button } from '@/components/parts/Button'
import { formatClock } from '@/utils/format'
import styles from './availableTime.module.css'

interface AvailableTimeCardProps {
  secondsLeft?: number
  onExtend: () => void
}

export const AvailableTimeCard = ({ secondsLeft, onExtend }: AvailableTimeCardProps) => (
  <section className={styles.card} aria-label="可用时长">
    <p>
      可用时长
      <b>{secondsLeft === undefined ? '--:--:--' : formatClock(secondsLeft)}</b>
    </p>
    <Button look="quiet" className={styles.extend} disabled={secondsLeft === undefined} onClick={onExtend}>
      延长时间
    </Button>
  </section>
)
