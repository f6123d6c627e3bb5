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

export const ScrollingView = createContext<RefObject<HTMLElement | null>>({ current: null })

const TOGETHER = 5

/** Draws only the cards near the screen. An empty box as high as the other cards keeps their place. */
export const LongList = ({ children }: { children: ReactElement[] }) =>
  Array.from({ length: Math.ceil(children.length / TOGETHER) }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the groups have no identity; a new first card moves all others on by one
    <Cards key={index}>{children.slice(index * TOGETHER, (index + 1) * TOGETHER)}</Cards>
  ))

function Cards({ children }: { children: ReactNode }) {
  const view = useContext(ScrollingView)
  const place = useRef<HTMLDivElement>(null)
  /** The width and height of cards that aren't drawn, as a CSS `aspect-ratio`. */
  const [shape, setShape] = useState<string>()
  useEffect(() => {
    if (!place.current) return
    const observer = new IntersectionObserver(
      entries => {
        const { isIntersecting, boundingClientRect: taken } = entries[entries.length - 1] as IntersectionObserverEntry
        // on a hidden tab every element measures 0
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
