/*
 * Draws the steps of a wash as a row of buttons that scrolls along with the machine. The index of
 * the running step drives the scrolling, and a tap hands the step to the caller, which decides
 * whether it counts.
 */
import { useEffect, useRef } from 'react'
import track from '@/machine/guide/stepTrack.module.css'
import styles from './steps.module.css'
import type { BayStep } from './washView'

interface StepChoiceProps {
  steps: BayStep[]
  isChoosing: boolean
  onChoose: (step: BayStep) => void
}

const tipOf = ({ state, waitsForDriver }: BayStep) => {
  if (waitsForDriver) return '等待您的擦洗'
  return state === 'next' ? '即将进行' : undefined
}

export function StepChoice({ steps, isChoosing, onChoose }: StepChoiceProps) {
  const bar = useRef<HTMLOListElement>(null)
  const running = steps.findIndex(({ state }) => state === 'running')
  useEffect(() => {
    // Without a running step the index is -1, so no child is found and the bar stays where it is.
    const step = bar.current?.children[running] as HTMLElement | undefined
    // Stops one step's width early, so the step before stays in view: offset 300 and width 100
    // scroll to 200.
    if (step) bar.current?.scrollTo({ left: step.offsetLeft - step.offsetWidth, behavior: 'smooth' })
  }, [running])
  return (
    <ol ref={bar} className={`${track.track} ${styles.bar}`} aria-busy={isChoosing}>
      {steps.map(step => {
        const tip = tipOf(step)
        return (
          <li key={step.id} className={track[step.state]} aria-current={step.state === 'running' ? 'step' : undefined}>
            {tip && <span className={styles.tip}>{tip}</span>}
            <button type="button" aria-disabled={step.state === 'running'} onClick={() => onChoose(step)}>
              {step.label}
            </button>
          </li>
        )
      })}
    </ol>
  )
}
