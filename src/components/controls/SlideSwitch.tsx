/*
 * Draws a switch that keeps no state: a tap passes the opposite of `status` to the caller, unless
 * `busy` is set.
 */
import styles from './controls.module.css'

interface SlideSwitchProps {
  label: string
  status: boolean
  busy?: boolean
  switchHandle?: (status: boolean) => void
}

export const SlideSwitch = ({ label, status, busy, switchHandle }: SlideSwitchProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={status}
    aria-label={label}
    aria-busy={busy}
    className={styles.switch}
    onClick={() => busy || switchHandle?.(!status)}
  />
)
