import {
  createContext,
  type ReactElement,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react'
import styles from './list.module.css'

/** The scrolling view that a list stands in. */
export const ScrollingView = createContext<RefObject<HTMLElement | null>>({ current: null })

const TOGETHER = 5

/** Draws only the cards near the screen. The others keep the place that they took, whatever their height. */
export const LongList = ({ children }: { children: ReactElement[] }) =>
  Array.from({ length: Math.ceil(children.length / TOGETHER) }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a new card at the head moves the others on by one
    <Cards key={index}>{children.slice(index * TOGETHER, (index + 1) * TOGETHER)}</Cards>
  ))

function Cards({ children }: { children: ReactNode }) {
  const view = useContext(ScrollingView)
  const place = useRef<HTMLDivElement>(null)
  /** Width by height of cards that aren't drawn. */
  const [shape, setShape] = useState<string>()
  useEffect(() => {
    if (!place.current) return
    const observer = new IntersectionObserver(
      entries => {
        const { isIntersecting, boundingClientRect: taken } = entries[entries.length - 1] as IntersectionObserverEntry
        // on a tab that isn't shown nothing takes any place
        if (taken.width > 0) setShape(isIntersecting ? undefined : `${taken.width} / ${taken.height}`)
      },
      { root: view.current, rootMargin: '100% 0px' },
    )
    observer.observe(place.current)
    return () => observer.disconnect()
  }, [view])
  return (
    <div ref={place} className={styles.cards} style={{ aspectRatio: shape }}>
      {!shape && children}
    </div>
  )
}
