/*
 * Lays out a page with a fixed header, a scrolling middle and an optional foot.
 */
import type { ReactNode } from 'react'
import { PageHeader } from '../header/PageHeader'
import styles from './merchantPage.module.css'

interface MerchantPageProps {
  title: string
  /**
   * Takes the place of the children and the foot together and removes the page's ground style,
   * while the header stays, for states in which there is no content to show.
   */
  placeholder?: ReactNode
  foot?: ReactNode
  children: ReactNode
}

export const MerchantPage = ({ title, placeholder, foot, children }: MerchantPageProps) => (
  <div className={`column ${placeholder ? '' : styles.ground}`}>
    <PageHeader title={title} style={{ background: 'transparent' }} titleStyle={{ color: 'inherit' }} />
    {placeholder || (
      <>
        <div className={`scrolls ${styles.scroll}`}>{children}</div>
        {foot}
      </>
    )}
  </div>
)
