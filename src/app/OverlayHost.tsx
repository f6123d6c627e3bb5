import { useStore } from 'zustand'
import { introTips } from '@/platform/introTip'
import styles from './OverlayHost.module.css'

/** Explains a permission while the system asks for it. */
export function OverlayHost() {
  const { tips } = useStore(introTips)
  return tips.map(({ title, content }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: all tips disappear together
    <div key={index} className={styles.tip} role="status">
      <div className={styles.box}>
        <h2>{title}</h2>
        <p>{content}</p>
      </div>
    </div>
  ))
}
