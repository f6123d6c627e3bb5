import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useLatest, usePageShown } from '@/platform/page'
import { widthOf } from '@/platform/sizes'

/** No scroll event for so long, and no finger on the row: it stands still. */
const STILL = 120

interface CarouselOptions {
  count: number
  /** Copies of slides before the first and after the last one, which let the row go round. */
  copies: number
  /** The slide to show; another one is jumped to. */
  index: number
  onSettle?: (index: number) => void
}

export const stepOf = (row: HTMLElement) => widthOf(row.firstElementChild)
const positionOf = (row: HTMLElement) => Math.round(row.scrollLeft / stepOf(row))

/** Follows a row of slides that snap to the middle of its view: which one it rests on, and what the row has to tell. */
export function useCarousel(row: RefObject<HTMLElement | null>, { count, copies, index, onSettle }: CarouselOptions) {
  const [active, setActive] = useState(index)
  const resting = useRef(index)
  const touched = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const stand = useLatest((slide: number) =>
    row.current?.scrollTo({ left: (slide + copies) * stepOf(row.current), behavior: 'instant' }),
  )

  useLayoutEffect(() => {
    resting.current = index
    setActive(index)
    if (!row.current || count === 0) return
    stand(index)
    // the row may get its width only later
    const resized = new ResizeObserver(() => stand(resting.current))
    resized.observe(row.current)
    return () => resized.disconnect()
  }, [row, index, count, stand])

  useEffect(() => () => clearTimeout(timer.current), [])

  const rest = useLatest(() => {
    if (!row.current || touched.current || stepOf(row.current) === 0) return
    const position = positionOf(row.current)
    const settled = (position - copies + count) % count
    // from a copy to the slide itself, which looks the same
    if (position !== settled + copies) stand(settled)
    if (settled === resting.current) return
    resting.current = settled
    setActive(settled)
    onSettle?.(settled)
  })
  const wait = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(rest, STILL)
  }
  const touch = (on: boolean) => () => {
    touched.current = on
    wait()
  }
  return {
    active,
    touched,
    handlers: { onScroll: wait, onTouchStart: touch(true), onTouchEnd: touch(false), onTouchCancel: touch(false) },
  }
}

interface AutoplayOptions {
  /** Milliseconds that each slide stays; without it the row stands still. */
  every?: number
  active: number
  touched: RefObject<boolean>
}

/** Brings the next slide by itself, while the page is shown and nobody touches the row. */
export function useAutoplay(row: RefObject<HTMLElement | null>, { every, active, touched }: AutoplayOptions) {
  const shown = usePageShown()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide stays for the whole time
  useEffect(() => {
    if (!every || !shown) return
    const next = setInterval(() => {
      if (!row.current || touched.current || document.hidden) return
      row.current.scrollTo({ left: (positionOf(row.current) + 1) * stepOf(row.current), behavior: 'smooth' })
    }, every)
    return () => clearInterval(next)
  }, [row, every, shown, active, touched])
}
