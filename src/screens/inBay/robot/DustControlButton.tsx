/*
 * Toggle for the vacuum that shows its state but doesn't change it. The caller decides what a
 * press does.
 */
import { IconWind } from '@tabler/icons-react'
import styles from './panel.module.css'
import type { ToolStatus } from './tools'

interface DustControlButtonProps {
  controlStatus?: ToolStatus
  controlLoading: boolean
  onChange: (tool: 'dust') => void
}

export function DustControlButton({ controlStatus, controlLoading, onChange }: DustControlButtonProps) {
  // An unknown status reads as off, but the button is then disabled, so nobody can act on that
  // guess.
  const isOn = !!controlStatus?.dust
  return (
    <button
      type="button"
      className={`${styles.tool} ${isOn ? styles.on : ''}`}
      disabled={!controlStatus || controlLoading}
      aria-busy={controlLoading}
      onClick={() => onChange('dust')}
    >
      {controlLoading ? <span className="spinner" /> : <IconWind stroke={2} aria-hidden />}
      {isOn ? '关吸尘' : '开吸尘'}
    </button>
  )
}
