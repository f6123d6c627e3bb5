/*
 * A section with an optional heading and free content; other HTML attributes pass through to the
 * section.
 */
import type { HTMLAttributes, ReactNode } from 'react'
import styles from './card.module.css'

interface CardProps extends Omit<HTMLAttributes<HTMLElement>, 'title'> {
  title?: ReactNode
  aside?: ReactNode
}

/**
 * `aside` sits inside the heading, so it doesn't appear without a `title`.
 */
export const Card = ({ title, aside, className = '', children, ...rest }: CardProps) => (
  <section {...rest} className={`${styles.card} ${className}`}>
    {title && (
      <h2 className={styles.title}>
        {title}
        {aside && <span className={styles.aside}>{aside}</span>}
      </h2>
    )}
    {children}
  </section>
)
