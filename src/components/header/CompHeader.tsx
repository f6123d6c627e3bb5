/*
 * Draws a header with a back button, a heading and an empty slot on the right that mirrors the
 * button's slot.
 */
import { IconChevronLeft } from '@tabler/icons-react'
import { pressBack } from '@/platform/pageStack'
import styles from './header.module.css'

interface CompHeaderProps {
  middle?: string
  ifTransparent?: boolean
  ifBlack?: boolean
}

/** Scrolls with the page, unlike `PageHeader`. */
export function CompHeader({ middle, ifTransparent, ifBlack }: CompHeaderProps) {
  // `ifTransparent` wins over `ifBlack` for the background only: with both set, the text is still
  // white, on whatever lies behind the header.
  const background = ifTransparent ? 'transparent' : ifBlack ? '#1e1e1e' : '#f5f5f5'
  return (
    <header className={styles.component} style={{ background, color: ifBlack ? '#fff' : '#1e1e1e' }}>
      <div className={styles.slot}>
        <button type="button" className={styles.back} aria-label="返回" onClick={pressBack}>
          <IconChevronLeft stroke={1.8} aria-hidden />
        </button>
      </div>
      <h1 className={styles.middle}>{middle || 'Vandrel智能'}</h1>
      <div className={styles.slot} />
    </header>
  )
}
