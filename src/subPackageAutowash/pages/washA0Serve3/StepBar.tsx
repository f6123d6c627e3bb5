import styles from './stepBar.module.css'
import type { WashStep } from './washSteps'

interface StepBarProps {
  steps: WashStep[]
  /** Place of the running step, or -1. */
  active: number
}

const lookOf = (index: number, active: number) => {
  if (index > active) return undefined
  return index === active ? styles.active : styles.reached
}

/** The way of the wash, green as far as the robot has come. */
export const StepBar = ({ steps, active }: StepBarProps) => (
  <ol className={styles.bar}>
    {steps.map(({ id, stepText }, index) => (
      <li key={id} className={lookOf(index, active)} aria-current={index === active ? 'step' : undefined}>
        {stepText}
      </li>
    ))}
  </ol>
)
