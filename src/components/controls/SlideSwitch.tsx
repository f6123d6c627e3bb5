import styles from './controls.module.css'

interface SlideSwitchProps {
  /** What is switched, for those who can't see it. */
  label: string
  status: boolean
  switchHandle?: (status: boolean) => void
}

export const SlideSwitch = ({ label, status, switchHandle }: SlideSwitchProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={status}
    aria-label={label}
    className={styles.switch}
    onClick={() => switchHandle?.(!status)}
  />
)
