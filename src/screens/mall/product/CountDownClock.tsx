/*
 * Draws the time left until a given end as separate cells and reports when it has run out.
 */
import { useCountdown } from '@/platform/timing'
import styles from './product.module.css'

const pad = (value: number) => String(value).padStart(2, '0')

export function cellsOf(seconds: number) {
  const days = Math.floor(seconds / 86_400)
  // For 93,784 seconds the cells are "1天", "02", "03" and "04". Below a full day the cell for days
  // is left out.
  const time = [(seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60].map(part => pad(Math.floor(part)))
  return days ? [`${days}天`, ...time] : time
}

interface CountDownClockProps {
  end: number
  onEnd: () => void
}

export function CountDownClock({ end, onEnd }: CountDownClockProps) {
  const cells = cellsOf(useCountdown(end, onEnd))
  return (
    <span className={styles.clock} role="timer">
      {cells.map((cell, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is identified by its position
        <b key={index}>{cell}</b>
      ))}
    </span>
  )
}
