/*
 * Turns a list of data into carousel slides that each take 80 % of the width, with optional dots.
 * The items are rendered here, while `Carousel` keeps track of the active slide and reports it to
 * `onChange` as an index from 0.
 */
import type { ReactNode } from 'react'
import { pxTransform } from '@/platform/device'
import { Carousel, Dots } from './Carousel'
import styles from './carousel.module.css'

interface CustomSwiperProps<Item> {
  dataSource?: Item[]
  renderItem: (item: Item) => ReactNode
  onChange?: (index: number) => void
  defaultIndex?: number
  circular?: boolean
  indicatorDots?: boolean
  indicatorActiveColor?: string
  previousMargin?: number
}

export function CustomSwiper<Item>({
  dataSource = [],
  renderItem,
  defaultIndex,
  onChange,
  ...rest
}: CustomSwiperProps<Item>) {
  // Despite its name this becomes the space above and below the dots; it doesn't move the slides.
  const margin = pxTransform(rest.previousMargin ?? 0)
  return (
    <Carousel
      slides={dataSource.map(renderItem)}
      index={defaultIndex}
      share={0.8}
      loop={rest.circular}
      onSettle={onChange}
    >
      {active =>
        rest.indicatorDots && (
          <Dots
            count={dataSource.length}
            active={active}
            activeColor={rest.indicatorActiveColor}
            className={styles.faint}
            style={{ margin: `${margin}px 0` }}
          />
        )
      }
    </Carousel>
  )
}
