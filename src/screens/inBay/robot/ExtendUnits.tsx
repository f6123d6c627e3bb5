/*
 * Shows the unit stepper and the resulting sums for an extension. The count belongs to the parent,
 * and the amounts come from the same priceExtension call as the parent's, so the total here
 * matches the pay button.
 */
import { IconMinus, IconPlus } from '@tabler/icons-react'
import styles from './extend.module.css'
import { type ExtendParams, priceExtension } from './extension'

interface ExtendUnitsProps {
  extendParams: ExtendParams
  count: number
  setCount: (count: number) => void
  /**
   * Makes the stepper inert, so the count can't change while the parent waits.
   */
  isFixed: boolean
}

export function ExtendUnits({ extendParams, count, setCount, isFixed }: ExtendUnitsProps) {
  const { delayUnitDuration, delayUnitPrice, discountRate } = extendParams
  const { totalTime, totalPrice, discount } = priceExtension(extendParams, count)
  // The count can't go below 1 and has no upper limit here. The discount row shows the rate in
  // tenths, as Chinese prices do: 0.8 reads as 8.00折. A rate of 0 still gets its row, because only
  // undefined hides it.
  return (
    <>
      <div className={styles.units} inert={isFixed}>
        <p>
          延长{delayUnitDuration}分钟<small>单价¥{delayUnitPrice}</small>
        </p>
        <button type="button" aria-label="减少" disabled={count === 1} onClick={() => setCount(count - 1)}>
          <IconMinus aria-hidden />
        </button>
        <output>{count}</output>
        <button type="button" aria-label="增加" onClick={() => setCount(count + 1)}>
          <IconPlus aria-hidden />
        </button>
      </div>
      {discountRate !== undefined && (
        <p className={styles.row}>
          权益{(discountRate * 10).toFixed(2)}折<b className={styles.discount}>-{discount}</b>
        </p>
      )}
      <p className={styles.row}>
        合计<small>（共计延长{totalTime}分钟）</small>
        <b className={styles.total}>¥{totalPrice}</b>
      </p>
    </>
  )
}
