/*
 * Draws slides in a row that moves by touch, mouse or timer. `useCarousel` watches the row, works
 * out on which slide it rests and returns `active`, which restarts the autoplay, sets the classes
 * of the slides and goes to the `children` function. For a loop the row carries copies of slides
 * at both ends. `useCarousel` has to get the same `copies` as are drawn, because it turns scroll
 * positions into slide numbers with them.
 */
import { type CSSProperties, type ReactNode, useRef } from 'react'
import styles from './carousel.module.css'
import { dragByMouse } from './dragByMouse'
import { stepOf, useAutoplay, useCarousel } from './useCarousel'

interface CarouselProps {
  slides: ReactNode[]
  /** The slide to show. When this changes, the carousel jumps there without sliding. */
  index?: number
  /** The width of a slide, as a share of the carousel's width. */
  share?: number
  sideScale?: number
  loop?: boolean
  /** Milliseconds until the next slide follows by itself. */
  autoplay?: number
  onSettle?: (index: number) => void
  className?: string
  style?: CSSProperties
  children?: (active: number) => ReactNode
}

export function Carousel({
  slides,
  index = 0,
  share = 1,
  sideScale = 1,
  loop,
  autoplay,
  onSettle,
  ...rest
}: CarouselProps) {
  const row = useRef<HTMLDivElement>(null)
  const count = slides.length
  // Five slides get 2 copies at each end; a single slide gets none, since it has nowhere to go
  // round to.
  const copies = loop && count > 1 ? Math.min(2, count) : 0
  // An index outside the slides falls back to the first one, for example 4 when there are only 3
  // slides.
  const shownIndex = index > 0 && index < count ? index : 0
  const { active, touched, handlers } = useCarousel(row, { count, copies, index: shownIndex, onSettle })
  useAutoplay(row, { every: count > 1 ? autoplay : undefined, active, touched })
  // This return has to stay below the hooks, because React needs them in the same order on every
  // render, also when the slides arrive later.
  if (count === 0) return null

  // With 3 slides and 2 copies the places run from -2 to 4, and `(place + count) % count` turns
  // them into the slides 1, 2, 0, 1, 2, 0, 1.
  const places = Array.from({ length: count + 2 * copies }, (_, position) => position - copies)
  const isCopy = (place: number) => place < 0 || place >= count
  return (
    <div className={`${styles.carousel} ${rest.className ?? ''}`} style={rest.style}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the row only scrolls with the thumb; the buttons are in its slides */}
      <div
        ref={row}
        className={styles.row}
        style={{ '--share': share, '--side': sideScale } as CSSProperties}
        onPointerDown={event => dragByMouse(event.currentTarget, event, stepOf(event.currentTarget))}
        onDragStart={event => event.preventDefault()}
        {...handlers}
      >
        {places.map(place => (
          <div
            key={place}
            className={`${styles.slide} ${(place + count) % count === active ? '' : styles.side}`}
            aria-hidden={isCopy(place)}
            inert={isCopy(place)}
          >
            {slides[(place + count) % count]}
          </div>
        ))}
      </div>
      {rest.children?.(active)}
    </div>
  )
}

interface DotsProps {
  count: number
  active: number
  activeColor?: string
  color?: string
  className?: string
  style?: CSSProperties
}

/**
 * Without `color` the dots share `activeColor`, and only the class of the active dot sets it
 * apart.
 */
export const Dots = ({ count, active, activeColor, color = activeColor, className = '', style }: DotsProps) => (
  <div className={`${styles.dots} ${className}`} style={style} aria-hidden>
    {Array.from({ length: count }, (_, dot) => dot).map(dot => (
      <i
        key={dot}
        className={dot === active ? styles.here : ''}
        style={{ background: dot === active ? activeColor : color }}
      />
    ))}
  </div>
)
