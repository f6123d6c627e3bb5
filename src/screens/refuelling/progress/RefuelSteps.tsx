/*
 * Lists the five stages of a refuelling above a bar that grows with them.
 */
import styles from './refuelSteps.module.css'

const steps = ['开盖', '取枪', '加油', '拔枪', '关盖']

/**
 * Steps count from 1, and 0 draws no bar. Step 3 marks three names as reached, the third as
 * current, and makes the bar 20.9 × 3 − 12.6 = 50.1% wide.
 */
export const RefuelSteps = ({ step }: { step: number }) => (
  <div className={styles.steps}>
    <ol>
      {steps.map((name, index) => (
        <li
          key={name}
          aria-current={index + 1 === step ? 'step' : undefined}
          className={index < step ? styles.reached : undefined}
        >
          {name}
          {index + 1 === step && '中'}
        </li>
      ))}
    </ol>
    <div className={styles.track}>{step > 0 && <i style={{ width: `${20.9 * step - 12.6}%` }} />}</div>
  </div>
)
