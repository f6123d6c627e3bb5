/*
 * Lets the driver set the length of a timed wash and shows its cost. The panel keeps no state of
 * its own: the minutes come in from the parent, a press on minus or plus works out the next value,
 * and onChange hands it back. Both buttons stay disabled until the time rules have loaded. The
 * cost line then shows a price, a retry button or a placeholder.
 */
import { IconMinus, IconPlus } from '@tabler/icons-react'
import { Card } from '@/components/parts/Card'
import { Price } from '@/components/parts/Price'
import { Skeleton } from '@/components/skeleton/Skeleton'
import type { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { type BayTime, priceOf, stepMinutes } from '../shared/bayGoods'
import styles from './timed.module.css'

interface TimePanelProps {
  load: ReturnType<typeof useLoad<BayTime>>
  /**
   * Undefined as long as the parent has no time rules to derive it from; the output then reads
   * "--".
   */
  minutes?: number
  onChange: (minutes: number) => void
}

export function TimePanel({ load: { data: time, failed, reload }, minutes, onChange }: TimePanelProps) {
  function step(direction: 1 | -1) {
    if (!time || !minutes) return
    // stepMinutes answers with a number to adopt or with a text that says why the step is refused,
    // so a refused step leaves the minutes as they were.
    const next = stepMinutes(time, minutes, direction)
    if (typeof next === 'string') showToast(next)
    else onChange(next)
  }
  // In the cost line a known price wins over failed, so a failed reload doesn't hide a price that
  // is still on hand.
  return (
    <Card className={styles.time}>
      <h2>
        服务模式
        {time && <small>{`(${time.unit}分钟/${time.unitPrice}元)`}</small>}
      </h2>
      <div className={styles.line}>
        请选择服务时长
        <span className={styles.stepper}>
          <button type="button" aria-label="减少5分钟" disabled={!time} onClick={() => step(-1)}>
            <IconMinus stroke={2} aria-hidden />
          </button>
          <output>{minutes ? `${minutes}分钟` : '--'}</output>
          <button type="button" aria-label="增加5分钟" disabled={!time} onClick={() => step(1)}>
            <IconPlus stroke={2} aria-hidden />
          </button>
        </span>
      </div>
      <div className={styles.line}>
        洗车费用
        {time && minutes ? (
          <Price yuan={priceOf(time, minutes)} />
        ) : failed ? (
          <button type="button" className={styles.retry} onClick={reload}>
            加载失败，点击重试
          </button>
        ) : (
          <Skeleton width={56} height={22} />
        )}
      </div>
    </Card>
  )
}
