/*
 * Shows an optional reason and a button that passes the given number to callHotLine, with that
 * same number readable in the button.
 */
import { callHotLine } from '@/models/contact'
import styles from './hotLine.module.css'

interface HotLineProps {
  number: string
  reason?: string
  label?: string
}

export const HotLine = ({ number, reason, label = '请联系客服：' }: HotLineProps) => (
  <p className={styles.line}>
    {reason && <span>{reason}</span>}
    <button type="button" onClick={() => callHotLine(number)}>
      {label}
      <b>{number}</b>
    </button>
  </p>
)
