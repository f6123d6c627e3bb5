/*
 * Draws a page's top bar, whose left button adapts to the page stack. `BackButton` subscribes to
 * `pageStack`, so its icon, label and action change together when pages are opened or closed. The
 * title and the right side are filled by the caller.
 */
import { IconChevronLeft, IconHome } from '@tabler/icons-react'
import type { CSSProperties, ReactNode } from 'react'
import { useStore } from 'zustand'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { pageStack, pressBack } from '@/platform/pageStack'
import styles from './header.module.css'

interface PageHeaderProps {
  title?: ReactNode
  titleStyle?: CSSProperties
  /** For a sheet that looks like a page: closes the sheet. Without this function the button leaves the page. */
  onBack?: () => void
  rightContent?: ReactNode
  className?: string
  style?: CSSProperties
}

export function PageHeader({ title, titleStyle, onBack, rightContent, className = '', style }: PageHeaderProps) {
  return (
    <header className={`${styles.bar} ${className}`} style={style}>
      <div className={styles.side}>
        <BackButton onBack={onBack} />
      </div>
      <h1 className={styles.title} style={titleStyle}>
        {title}
      </h1>
      <div className={styles.side}>{rightContent}</div>
    </header>
  )
}

function BackButton({ onBack }: Pick<PageHeaderProps, 'onBack'>) {
  // With a single page on the stack there is nothing to go back to, so the button leads to the
  // main page instead. An `onBack` rules this out, because a sheet can be closed even over the
  // only page.
  const alone = useStore(pageStack, ({ pages }) => pages.length === 1) && !onBack
  const Icon = alone ? IconHome : IconChevronLeft
  return (
    <button
      type="button"
      className={`${styles.side} ${styles.left}`}
      aria-label={alone ? '主页' : '返回'}
      onClick={() => (alone ? redirectTo(pages.main()) : (onBack ?? pressBack)())}
    >
      <Icon stroke={1.8} aria-hidden />
    </button>
  )
}
