import styles from './controls.module.css'

interface SlideSwitchProps {
  /** What is switched, for those who can't see it. */
  label: string
  status: boolean
  /** What it switches is on its way; further taps do nothing. */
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
