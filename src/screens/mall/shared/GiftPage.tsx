import { type ReactNode, useState } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { AppImage } from '@/components/pictures/AppImage'
import { pxTransform } from '@/platform/device'
import styles from './giftPage.module.css'
import ribbon from './ribbon.svg'

const RESTING = 0.2

/** The header whitens while the page's content moves under it. */
function headerShade(scrolled: number) {
  if (scrolled < 50) return RESTING
  const shade = Math.floor(scrolled) / 200
  return shade > 0.9 ? 1 : Math.round(shade * 100) / 100
}

interface GiftPageProps {
  /** Without one the header carries a ribbon. */
  title?: string
  /** The picture behind the head of the page, which belongs to the card's design. */
  backdrop?: string
  /** Stays at the foot of the screen. */
  foot?: ReactNode
  children: ReactNode
}

/** The frame of every page on the way of a gift. */
export function GiftPage({ title, backdrop, foot, children }: GiftPageProps) {
  const [shade, setShade] = useState(RESTING)
  return (
    <div className={`column ${styles.page}`}>
      <PageHeader
        className={styles.header}
        title={title ?? <img className={styles.ribbon} src={ribbon} alt="" />}
        style={{ position: 'absolute', background: `rgb(255 255 255 / ${shade})` }}
      />
      <div
        className={`scrolls ${styles.scroll}`}
        onScroll={({ currentTarget }) => setShade(headerShade(currentTarget.scrollTop / pxTransform(1)))}
      >
        <div className={styles.backdrop}>
          <AppImage src={backdrop} />
        </div>
        <div className={styles.content}>{children}</div>
      </div>
      {foot}
    </div>
  )
}
