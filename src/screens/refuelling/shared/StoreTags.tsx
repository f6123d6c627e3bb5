/*
 * Draws a store's tags as a line of coloured labels, or nothing if it has none.
 */
import type { IRefuelStore } from '@/api/refuelStores'
import styles from './storeTags.module.css'

/**
 * A tag with any other style, or with none, gets no class and so keeps the plain look.
 */
const looks: Record<string, string | undefined> = { LINEAR_RED: styles.red, LINEAR_GRAY: styles.gray }

interface StoreTagsProps {
  tags: IRefuelStore['tagList']
  wrap?: boolean
}

export const StoreTags = ({ tags, wrap }: StoreTagsProps) =>
  tags.length > 0 && (
    <p className={`${styles.tags} ${wrap ? styles.wrap : ''}`}>
      {tags.map(({ tagName, tagStyle }) => (
        <span key={tagName} className={looks[tagStyle ?? '']}>
          {tagName}
        </span>
      ))}
    </p>
  )
