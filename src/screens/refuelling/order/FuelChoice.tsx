/*
 * Lets the driver choose the fuel grade and, when paying by phone, an amount: a fixed one, a
 * custom one or a full tank. The wishes come in as props and every change goes out through choose,
 * so nothing is kept here. Custom amounts are read while typing but checked against the minimum
 * only on leaving the field. The time of such a correction goes into a ref shared with the code
 * that starts the order.
 */
import type { RefObject } from 'react'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { OilPay } from '@/constants/refuelling'
import type { Load } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import styles from './choices.module.css'
import { AMOUNTS, FULL, LEAST, OTHER, readYuan, type Wishes } from './wishes'

interface FuelChoiceProps {
  wishes: Wishes
  load: Load<string[]>
  /**
   * Callers pass only the field that changes, such as the amount alone, so the receiver has to
   * merge it into the other wishes.
   */
  choose: (wishes: Wishes) => void
  /** When the app last corrected the amount. The same touch mustn't also place the order. */
  corrected: RefObject<number>
}

export function FuelChoice({ wishes, load, choose, corrected }: FuelChoiceProps) {
  const { data: grades } = load
  // Only a failure without any grades replaces the card. Otherwise undefined grades show the
  // skeleton, and an empty list shows the notice that there is nothing to choose.
  if (load.failed && !grades)
    return (
      <Card title="油品型号">
        <StateView cause={load} title="油品加载失败" isPart />
      </Card>
    )
  // The empty default keeps the amount field a controlled input before anything is typed.
  const { grade, amount, custom = '', pay } = wishes
  return (
    <Card title="油品型号">
      {grades?.length === 0 && <p className={styles.reason}>本加油位暂无可选油品，请联系现场人员</p>}
      {!grades && <Skeleton width={319} height={44} />}
      <div className={styles.cells}>
        {grades?.map(one => (
          <button
            key={one}
            type="button"
            aria-pressed={grade === one}
            onClick={() => choose({ grade: grade === one ? '' : one })}
          >
            {one}#
          </button>
        ))}
      </div>
      {pay === OilPay.phone && (
        <>
          <h3 className={styles.subtitle}>加油金额</h3>
          <div className={styles.cells}>
            {AMOUNTS.map(yuan => (
              <button key={yuan} type="button" aria-pressed={amount === yuan} onClick={() => choose({ amount: yuan })}>
                {yuan}元
              </button>
            ))}
            <CustomAmount isChosen={amount === OTHER} yuan={custom} choose={choose} corrected={corrected} />
            <button type="button" aria-pressed={amount === FULL} onClick={() => choose({ amount: FULL })}>
              加满
            </button>
          </div>
        </>
      )}
    </Card>
  )
}

interface CustomAmountProps extends Pick<FuelChoiceProps, 'choose' | 'corrected'> {
  isChosen: boolean
  yuan: string
}

function CustomAmount({ isChosen, yuan, choose, corrected }: CustomAmountProps) {
  function type(text: string) {
    const read = readYuan(text)
    if (read.isTooMuch) showToast('加油金额不高于1000元')
    // Stores what readYuan made of the text, not the text itself, so the field shows the amount as
    // it was understood.
    choose({ custom: read.yuan })
  }
  function leave() {
    // The minimum is checked on leaving, because a short number may be the start of a longer one:
    // 1 comes before 100. An empty field is left alone, while 5 is raised to the minimum.
    if (!yuan || Number(yuan) >= LEAST) return
    // Leaving the field comes before the click of the same touch, so the time is already set when
    // a tap on the order button arrives. A ref carries it without waiting for a render.
    corrected.current = performance.now()
    showToast('加油金额不低于10元')
    choose({ custom: String(LEAST) })
  }
  return (
    <input
      className={isChosen ? styles.chosen : undefined}
      aria-label="其他金额"
      placeholder="其他金额"
      inputMode="decimal"
      value={yuan}
      onFocus={() => choose({ amount: OTHER })}
      onChange={event => type(event.target.value)}
      onBlur={leave}
    />
  )
}
