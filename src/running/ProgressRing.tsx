/*
 * Draws a circular progress bar in SVG with any content in its middle, in green or, on alarm, in
 * red.
 */
import { type ReactNode, useId } from 'react'
import styles from './running.module.css'

interface ProgressRingProps {
  /** From 0 to 100. */
  progress: number
  alarm?: boolean
  className?: string
  children?: ReactNode
}

const colors = { calm: ['#7ed321', '#b5eb45'], alarm: ['#fb5269', '#f4535c'] }

/**
 * With a `pathLength` of 100 the dash is as long as the percent: 42.7 gives a dash of 42. The gap
 * of 101 exceeds the whole circle, so no second dash can appear.
 */
export function ProgressRing({ progress, alarm, className = '', children }: ProgressRingProps) {
  // Gives each ring its own gradient id; with a shared one, a ring could take the colours of
  // another.
  const paint = useId()
  // `progress` changes all the time, but the ring is only drawn again for a new percent
  const percent = Math.floor(progress)
  const [from, to] = colors[alarm ? 'alarm' : 'calm']
  return (
    <div className={`${styles.ring} ${className}`}>
      <svg viewBox="0 0 120 120" role="progressbar" aria-label="洗车进度" aria-valuenow={percent}>
        <linearGradient id={paint} x1="0" y1="0" x2="1" y2="1">
          <stop stopColor={from} />
          <stop offset="1" stopColor={to} />
        </linearGradient>
        <circle cx="60" cy="60" r="50" stroke="#dedede" />
        <circle cx="60" cy="60" r="50" stroke={`url(#${paint})`} pathLength="100" strokeDasharray={`${percent} 101`} />
      </svg>
      <div>{children}</div>
    </div>
  )
}
