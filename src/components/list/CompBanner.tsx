import { Children, type ReactNode } from 'react'
import { pxTransform } from '@/platform/device'
import { Carousel, Dots } from './Carousel'
import styles from './carousel.module.css'

const STAY = 5000

interface CompBannerProps {
  /** One slide each. */
  children?: ReactNode
  height?: number
  /** Index of the slide to show. */
  bannerId?: number
  swipeHandler?: (index: number) => void
  indicatorActiveColor?: string
  indicatorColor?: string
}

/** A strip of banners that goes round by itself. */
export function CompBanner({ children, height = 82, bannerId, swipeHandler, ...colors }: CompBannerProps) {
  const { indicatorActiveColor = '#fff', indicatorColor = 'rgba(255,255,255,.5)' } = colors
  const slides = Children.toArray(children)
  return (
    <Carousel
      slides={slides}
      index={bannerId}
      loop
      autoplay={STAY}
      onSettle={swipeHandler}
      style={{ height: pxTransform(height) }}
    >
      {active =>
        slides.length > 1 && (
          <Dots
            count={slides.length}
            active={active}
            activeColor={indicatorActiveColor}
            color={indicatorColor}
            className={styles.over}
          />
        )
      }
    </Carousel>
  )
}
