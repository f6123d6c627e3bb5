/*
 * Lets the user change a count that the parent holds; a tap only reports 1 or -1. At 0 the minus
 * button and the number disappear, so no step leads below zero.
 */
import { IconMinus, IconPlus } from '@tabler/icons-react'
import styles from './shared.module.css'

interface StepperProps {
  count: number
  onStep: (pieces: 1 | -1) => void
}

export const Stepper = ({ count, onStep }: StepperProps) => (
  <span className={styles.stepper}>
    {count > 0 && (
      <>
        <button type="button" className={styles.minus} aria-label="减少" onClick={() => onStep(-1)}>
          <IconMinus stroke={2.4} aria-hidden />
        </button>
        <b>{count}</b>
      </>
    )}
    <button type="button" aria-label="增加" onClick={() => onStep(1)}>
      <IconPlus stroke={2.4} aria-hidden />
    </button>
  </span>
)
