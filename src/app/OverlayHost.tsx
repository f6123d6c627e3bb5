import { useStore } from 'zustand'
import { introTips } from '@/platform/introTip'
import styles from './OverlayHost.module.css'

/** Lies above all pages and says why the app asks for a permission while the system asks. */
export function OverlayHost() {
  const { tips } = useStore(introTips)
  return tips.map(({ title, content }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: tips only ever go all at once
    <div key={index} className={styles.tip} role="status">
      <div className={styles.box}>
        <h2>{title}</h2>
        <p>{content}</p>
      </div>
    </div>
  ))
}
