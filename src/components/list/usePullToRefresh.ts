/*
 * Lets a finger pull down the refresher of a scrolling view and calls `refresh` when it was pulled
 * far enough. `start` notes where the finger went down, `move` turns its way into a height, and
 * `end` compares that height with the threshold. The height reaches the style sheet as `--pulled`
 * and `data-pulled`.
 */
import { type RefObject, useEffect } from 'react'
import { pxTransform } from '@/platform/device'
import { useLatest } from '@/platform/page'

/** The distance that the driver has to pull, in px of the design. */
const ENOUGH = 56

/** The refresher has to be the first child of the scrolling view. */
export function usePullToRefresh(view: RefObject<HTMLElement | null>, active: boolean, refresh: () => void) {
  const latest = useLatest(refresh)
  useEffect(() => {
    const scroller = view.current
    const refresher = scroller?.firstElementChild as HTMLElement | null
    if (!active || !scroller || !refresher) return
    let from: number | undefined
    let pulled = 0

    const open = (height: number) => {
      pulled = height
      refresher.toggleAttribute('data-pulled', height > 0)
      refresher.style.setProperty('--pulled', String(height))
    }
    // Only a single finger on a view that stands at its top can begin a pull; otherwise `from`
    // stays undefined and `move` does nothing.
    const start = ({ touches }: TouchEvent) => {
      from = scroller.scrollTop <= 0 && touches.length === 1 ? touches[0]?.clientY : undefined
    }
    const move = (event: TouchEvent) => {
      const at = event.touches[0]?.clientY
      if (from === undefined || at === undefined) return
      const way = at - from
      // If the finger first moves up or the view has scrolled, this touch is left to normal
      // scrolling until the next `touchstart`.
      if (pulled === 0 && (way <= 0 || scroller.scrollTop > 0)) {
        from = undefined
        return
      }
      if (event.cancelable) event.preventDefault()
      // The refresher follows at half speed: 120 px of the finger open it by 60 px.
      open(Math.max(0, way) / 2)
    }
    const end = () => {
      // Has to be read before `open(0)`, which resets `pulled`.
      const enough = pulled >= pxTransform(ENOUGH)
      from = undefined
      open(0)
      if (enough) latest()
    }
    scroller.addEventListener('touchstart', start, { passive: true })
    // Browsers ignore `preventDefault` in passive listeners, and `move` needs it to hold back the
    // scrolling.
    scroller.addEventListener('touchmove', move, { passive: false })
    scroller.addEventListener('touchend', end)
    scroller.addEventListener('touchcancel', end)
    return () => {
      scroller.removeEventListener('touchstart', start)
      scroller.removeEventListener('touchmove', move)
      scroller.removeEventListener('touchend', end)
      scroller.removeEventListener('touchcancel', end)
    }
  }, [view, active, latest])
}
