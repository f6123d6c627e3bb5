/*
 * Draws the bar above a page, with back button and title. What the open page sets itself wins over
 * its row in the page table.
 */
import { IconChevronLeft } from '@tabler/icons-react'
import { type Page, pressBack } from '@/platform/pageStack'
import type { PageConfig } from '../pageTable'
import styles from './page.module.css'

interface PageHeaderBarProps {
  config: PageConfig
  page?: Page
}

/**
 * An empty title set by the page stays empty, because ?? replaces only null and undefined, while
 * || also replaces an empty title of the table.
 */
export const titleOf = ({ config, page }: PageHeaderBarProps) => page?.title ?? (config.title || 'Vandrel智能')

export function PageHeaderBar({ config, page }: PageHeaderBarProps) {
  const color = page?.textColor ?? config.textColor ?? '#000000'
  const background = page?.headerColor ?? config.headerColor ?? '#f5f5f5'
  return (
    <header className={styles.header} style={{ color, background, boxShadow: `0 1px ${background}` }}>
      <button type="button" aria-label="返回" onClick={pressBack}>
        <IconChevronLeft className={styles.arrow} stroke={1.8} aria-hidden />
      </button>
      <h1 style={{ fontWeight: config.titleWeight }}>{titleOf({ config, page })}</h1>
    </header>
  )
}
