import { IconCheck } from '@tabler/icons-react'
import styles from './radio.module.css'

/** The tick at the end of a row; the row is what one taps. */
export const Radio = ({ checked, disabled = false }: { checked: boolean; disabled?: boolean }) => (
  <span className={`${styles.radio} ${disabled ? styles.disabled : checked ? styles.checked : ''}`}>
    {(checked || disabled) && <IconCheck stroke={3} aria-hidden />}
  </span>
)
