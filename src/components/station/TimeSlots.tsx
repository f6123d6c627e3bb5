/*
 * Shows the queue forecast of a station as a row of time slots, or one line or button in its
 * place. The order of the checks decides: a closure comes before a failed load, that before
 * loading, and an empty list is told apart from one that hasn't arrived.
 */
import { Skeleton } from '../skeleton/Skeleton'
import type { Closure } from './closure'
import type { TimeSlot } from './forecast'
import styles from './timeSlots.module.css'

const WAITING = Array.from({ length: 8 }, (_, index) => index)

export interface TimeSlotsProps {
  /**
   * Undefined means still loading; an empty array means there is no forecast.
   */
  slots?: TimeSlot[]
  /**
   * Its presence alone marks the load as failed, so it must be passed only then, even if older
   * slots exist.
   */
  retry?: () => void
  closure?: Closure['kind']
}

/**
 * Partial, because a kind without a text here doesn't hide the forecast.
 */
const closed: Partial<Record<Closure['kind'], string>> = {
  stopped: '暂停服务中，恢复后显示排队预估',
  soon: '即将开业，开业后显示排队预估',
}

export function TimeSlots({ slots, retry, closure }: TimeSlotsProps) {
  const reason = closure && closed[closure]
  if (reason) return <p className={styles.none}>{reason}</p>
  if (retry)
    return (
      <button type="button" className={styles.retry} onClick={retry}>
        排队预估加载失败，点击重试
      </button>
    )
  // Eight placeholders with the same slot style as the real ones, so the row keeps its shape when
  // the data arrives.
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
  // The time is the key, so no two slots may share one. When isFree is undefined, the slot keeps
  // its time but gets neither a word nor a colour class, rather than counting as busy.
  return (
    <ol className={styles.row} aria-label="排队预估">
      {slots.map(({ time, isFree }) => (
        <li key={time} className={`${styles.slot} ${isFree === undefined ? '' : isFree ? styles.free : styles.busy}`}>
          <span>{isFree === undefined ? '' : isFree ? '不排队' : '繁忙'}</span>
          <i />
          <small>{time}</small>
        </li>
      ))}
    </ol>
  )
}
