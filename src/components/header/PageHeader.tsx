import { IconChevronLeft, IconHome } from '@tabler/icons-react'
import type { CSSProperties, ReactNode } from 'react'
import { useStore } from 'zustand'
import { redirectTo } from '@/platform/navigation'
import { MAIN_PAGE, pageStack, pressBack } from '@/platform/pageStack'
import styles from './header.module.css'

interface PageHeaderProps {
  title?: ReactNode
  titleStyle?: CSSProperties
  /** Stands in for the back button; null leaves the place empty. */
  leftContent?: ReactNode
  rightContent?: ReactNode
  className?: string
  style?: CSSProperties
}

/** The title bar of a page that draws its own; it stays on top while the page scrolls. */
export function PageHeader({ title, titleStyle, leftContent, rightContent, className = '', style }: PageHeaderProps) {
  return (
    <header className={`${styles.bar} ${className}`} style={style}>
      <div className={styles.side}>{leftContent === undefined ? <BackButton /> : leftContent}</div>
      <h1 className={styles.title} style={titleStyle}>
        {title}
      </h1>
      <div className={styles.side}>{rightContent}</div>
    </header>
  )
}

/** Leads home from a page with nothing below it. */
function BackButton() {
  const alone = useStore(pageStack, ({ pages }) => pages.length === 1)
  const Icon = alone ? IconHome : IconChevronLeft
  return (
    <button
      type="button"
      className={`${styles.side} ${styles.left}`}
      aria-label={alone ? '主页' : '返回'}
      onClick={() => (alone ? redirectTo(MAIN_PAGE) : pressBack())}
    >
      <Icon stroke={1.8} aria-hidden />
    </button>
  )
}
