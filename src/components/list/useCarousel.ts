import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useLatest, usePageShown } from '@/platform/page'
import { widthOf } from '@/platform/sizes'

/** The row counts as standing still after so many milliseconds without a scroll event or a finger on it. */
const STILL = 120

interface CarouselOptions {
  count: number
  /** How many copies of slides stand before the first slide and after the last one, so that the row can go round. */
  copies: number
  index: number
  onSettle?: (index: number) => void
}

export const stepOf = (row: HTMLElement) => widthOf(row.firstElementChild)
const positionOf = (row: HTMLElement) => Math.round(row.scrollLeft / stepOf(row))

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
    // the row may get its width only later, for example when its page is shown
    const resized = new ResizeObserver(() => stand(resting.current))
    resized.observe(row.current)
    return () => resized.disconnect()
  }, [row, index, count, stand])

  useEffect(() => () => clearTimeout(timer.current), [])

  const rest = useLatest(() => {
    if (!row.current || touched.current || stepOf(row.current) === 0) return
    const position = positionOf(row.current)
    const settled = (position - copies + count) % count
    // the row jumps from the copy of a slide to the slide itself, which looks the same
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
  every?: number
  active: number
  touched: RefObject<boolean>
}

export function useAutoplay(row: RefObject<HTMLElement | null>, { every, active, touched }: AutoplayOptions) {
  const shown = usePageShown()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time starts anew with each slide
  useEffect(() => {
    if (!every || !shown) return
    const next = setInterval(() => {
      if (!row.current || touched.current || document.hidden) return
      row.current.scrollTo({ left: (positionOf(row.current) + 1) * stepOf(row.current), behavior: 'smooth' })
    }, every)
    return () => clearInterval(next)
  }, [row, every, shown, active, touched])
}
