/*
 * Turns two-finger gestures into camera zoom. The zoom and finger distance at the start of a pinch
 * are kept, and each move scales from them.
 */
import { type TouchEvent, useRef } from 'react'
import type { Camera } from '@/platform/camera'

const FARTHEST = 8

const spread = ({ touches: { 0: one, 1: other } }: TouchEvent) =>
  one && other ? Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) : 0

export function usePinch(camera?: Camera) {
  // Called before the early return, as hooks must run in the same order on each render.
  const start = useRef({ zoom: 1, spread: 0 }).current
  if (!camera?.zoom) return {}
  const { zoom: range, adjustments, adjust } = camera
  const [nearest, farthest] = [Math.max(1, range.min), Math.min(FARTHEST, range.max)]
  return {
    onTouchStart(event: TouchEvent) {
      if (event.touches.length === 2) Object.assign(start, { zoom: adjustments.zoom ?? 1, spread: spread(event) })
    },
    onTouchMove(event: TouchEvent) {
      if (event.touches.length !== 2) return
      // Starting at zoom 2 with fingers 100 px apart, 150 px gives 3; 500 px gives 10, which is
      // cut to 8 or the camera's own maximum.
      const zoom = (start.zoom * spread(event)) / start.spread
      adjust({ zoom: Math.min(farthest, Math.max(nearest, zoom)) })
    },
  }
}
