import { Skeleton } from '../skeleton/Skeleton'
import type { TimeSlot } from './forecast'
import styles from './timeSlots.module.css'

const states: Record<string, [text: string, look?: string]> = {
  0: ['繁忙', styles.busy],
  1: ['不排队', styles.free],
}

const WAITING = Array.from({ length: 8 }, (_, index) => index)

interface TimeSlotsProps {
  /** Without them they are still on their way. */
  slots?: TimeSlot[]
}

/** How busy a station will be, hour by hour. */
export function TimeSlots({ slots }: TimeSlotsProps) {
  if (!slots)
    return (
      <div className={styles.row}>
        {WAITING.map(index => (
          <div key={index} className={styles.slot}>
            <Skeleton width={39} height={12} />
            <Skeleton width={12} height={12} />
            <Skeleton width={34} height={12} />
          </div>
        ))}
      </div>
    )
  if (!slots.length) return <p className={styles.none}>暂时没有排队预估</p>
  return (
    <ol className={styles.row} aria-label="排队预估">
      {slots.map(({ time, factoryFree }) => {
        const [text, look] = states[String(factoryFree)] ?? []
        return (
          <li key={time} className={`${styles.slot} ${look ?? ''}`}>
            <span>{text}</span>
            <i />
            <small>{time}</small>
          </li>
        )
      })}
    </ol>
  )
}
