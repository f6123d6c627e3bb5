import type { ReactNode } from 'react'
import { PageHeader } from '../header/PageHeader'
import styles from './merchantPage.module.css'

interface MerchantPageProps {
  title: string
  /** Stands there while there is no card to show. */
  placeholder?: ReactNode
  /** Stays at the foot of the screen. */
  foot?: ReactNode
  children: ReactNode
}

/** The frame of a page that shows the card of a merchant's right. */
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
