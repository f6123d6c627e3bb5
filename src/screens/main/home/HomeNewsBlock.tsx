/*
 * Shows one notice as a single button with picture, title and read count; the count and the action
 * of a tap come from the caller.
 */
import type { Notice } from '@/api/system'
import { AppImage } from '@/components/pictures/AppImage'
import styles from './body.module.css'

interface HomeNewsBlockProps {
  news: Notice
  readCount: number
  onClick: () => void
}

export const HomeNewsBlock = ({ news: { title, files }, readCount, onClick }: HomeNewsBlockProps) => (
  <section className={styles.block}>
    <h2>Vel闻</h2>
    <button type="button" className={styles.news} onClick={onClick}>
      <AppImage src={files} loading="lazy" />
      <b>{title}</b>
      <small>{readCount}次阅读</small>
    </button>
  </section>
)
