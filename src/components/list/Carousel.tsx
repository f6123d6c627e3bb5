import { type CSSProperties, type ReactNode, useRef } from 'react'
import styles from './carousel.module.css'
import { dragByMouse } from './dragByMouse'
import { stepOf, useAutoplay, useCarousel } from './useCarousel'

interface CarouselProps {
  slides: ReactNode[]
  /** The slide to show; another one is jumped to. */
  index?: number
  /** Width of a slide as a share of the carousel's. */
  share?: number
  /** Size of the slides beside the one in the middle. */
  sideScale?: number
  loop?: boolean
  /** Milliseconds until the next slide comes by itself. */
  autoplay?: number
  /** A swipe, or time, has brought another slide to the middle. */
  onSettle?: (index: number) => void
  className?: string
  style?: CSSProperties
  /** Draws what lies under or over the slides, such as dots. */
  children?: (active: number) => ReactNode
}

/** Slides that snap to the middle, one per swipe. */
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
  const copies = loop && count > 1 ? Math.min(2, count) : 0
  const shownIndex = index > 0 && index < count ? index : 0
  const { active, touched, handlers } = useCarousel(row, { count, copies, index: shownIndex, onSettle })
  useAutoplay(row, { every: count > 1 ? autoplay : undefined, active, touched })
  if (count === 0) return null

  const places = Array.from({ length: count + 2 * copies }, (_, position) => position - copies)
  const isCopy = (place: number) => place < 0 || place >= count
  return (
    <div className={`${styles.carousel} ${rest.className ?? ''}`} style={rest.style}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the row only follows the thumb; its slides hold what can be pressed */}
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
