/*
 * Frames the gift pages with a header over a scrolling backdrop and an optional foot below.
 * Scrolling feeds headerShade, whose result is the opacity of the header's white background.
 * Without a title the header shows the ribbon picture.
 */
import { type ReactNode, useState } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { AppImage } from '@/components/pictures/AppImage'
import { pxTransform } from '@/platform/device'
import styles from './giftPage.module.css'
import ribbon from './ribbon.svg'

const RESTING = 0.2

/**
 * Expects the distance divided by pxTransform(1), not raw pixels. Below 50 the header keeps its
 * resting shade, 100 gives 0.5, and above 180 it jumps to 1, which also caps longer distances.
 */
function headerShade(scrolled: number) {
  if (scrolled < 50) return RESTING
  const shade = Math.floor(scrolled) / 200
  return shade > 0.9 ? 1 : Math.round(shade * 100) / 100
}

interface GiftPageProps {
  title?: string
  backdrop?: string
  foot?: ReactNode
  children: ReactNode
}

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
