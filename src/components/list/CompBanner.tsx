/*
 * Shows its children as a looping banner that moves on every five seconds, with dots over it when
 * there are at least two slides.
 */
import { Children, type ReactNode } from 'react'
import { drawnLength } from '@/platform/device'
import { Carousel, Dots } from './Carousel'
import styles from './carousel.module.css'

const STAY = 5000

interface CompBannerProps {
  children?: ReactNode
  height?: number
  swipeHandler?: (index: number) => void
}

export function CompBanner({ children, height = 82, swipeHandler }: CompBannerProps) {
  // `toArray` drops `null`, `undefined` and booleans, so a child left out by a condition neither
  // makes an empty slide nor counts as a dot.
  const slides = Children.toArray(children)
  return (
    <Carousel slides={slides} loop autoplay={STAY} onSettle={swipeHandler} style={{ height: drawnLength(height) }}>
      {active =>
        slides.length > 1 && (
          <Dots
            count={slides.length}
            active={active}
            activeColor="#fff"
            color="rgb(255 255 255 / 50%)"
            className={styles.over}
          />
        )
      }
    </Carousel>
  )
}
