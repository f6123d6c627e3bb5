import { IconChevronLeft } from '@tabler/icons-react'
import { pressBack } from '@/platform/pageStack'
import styles from './page.module.css'

interface PageHeaderBarProps {
  title: string
  titleWeight?: number
  color: string
  background: string
}

export function PageHeaderBar({ title, titleWeight, color, background }: PageHeaderBarProps) {
  return (
    <header className={styles.header} style={{ color, background, boxShadow: `0 1px ${background}` }}>
      <button type="button" aria-label="返回" onClick={pressBack}>
        <IconChevronLeft className={styles.arrow} stroke={1.8} aria-hidden />
      </button>
      <h1 style={{ fontWeight: titleWeight }}>{title}</h1>
    </header>
  )
}
