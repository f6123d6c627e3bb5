/*
 * Draws the steps of a wash as a horizontal track and keeps the running one in view. The look of
 * each step follows from its place relative to the active index, and a change of that index starts
 * the scrolling.
 */
import { useEffect, useRef } from 'react'
import type { Id } from '@/api/records'
import track from '@/machine/guide/stepTrack.module.css'
import styles from './stepProgress.module.css'

interface StepProgressProps {
  steps: { id: Id; stepText: string }[]
  /** Index of the running step, or -1. */
  active: number
  queued?: number
  tip?: string
}

const lookOf = (index: number, { active, queued }: StepProgressProps) => {
  // Running is tested before queued, so a step that is both looks running. With active at -1, no
  // step counts as done.
  if (index === active) return track.running
  if (index === queued) return track.next
  return index < active ? track.done : undefined
}

export function StepProgress(bar: StepProgressProps) {
  const { active } = bar
  const list = useRef<HTMLOListElement>(null)
  // not all steps fit on the screen, so the running one is scrolled into view
  useEffect(() => {
    const step = list.current?.children[active] as HTMLElement | undefined
    // Puts the left edge of the step in the middle: an offset of 300 in a list 200 wide scrolls to
    // 200.
    if (step) list.current?.scrollTo({ left: step.offsetLeft - list.current.clientWidth / 2, behavior: 'smooth' })
  }, [active])
  return (
    <ol ref={list} className={`${track.track} ${styles.bar} ${bar.tip ? styles.tipped : ''}`}>
      {bar.steps.map(({ id, stepText }, index) => (
        <li key={id} className={lookOf(index, bar)} aria-current={index === bar.active ? 'step' : undefined}>
          {index === bar.active && bar.tip && <em>{bar.tip}</em>}
          {stepText}
        </li>
      ))}
    </ol>
  )
}
