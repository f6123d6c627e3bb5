/*
 * Turns two-finger touches into zoom values and hands them to onZoom. Without a known range it
 * returns no handlers, so pinching does nothing.
 */
import { type TouchEvent, useRef } from 'react'

const FARTHEST = 8

const spread = ({ touches: { 0: one, 1: other } }: TouchEvent) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY)

/** Zooms with two fingers, within what the camera can do. */
export function usePinch(range: { min: number; max: number } | undefined, onZoom: (zoom: number) => void) {
  // Kept in a ref, so moves cause no render and the next pinch starts from the zoom last reached.
  const state = useRef({ zoom: 1, from: 1, spread: 0 }).current
  if (!range) return {}
  // A camera range of 0.5 to 10 becomes 1 to 8.
  const [nearest, farthest] = [Math.max(1, range.min), Math.min(FARTHEST, range.max)]
  return {
    onTouchStart(event: TouchEvent) {
      if (event.touches.length === 2) Object.assign(state, { from: state.zoom, spread: spread(event) })
    },
    onTouchMove(event: TouchEvent) {
      if (event.touches.length !== 2) return
      // Measured from the start of the pinch, not from the last move: starting at zoom 2, fingers
      // going from 100 to 150 apart give 3.
      state.zoom = Math.min(farthest, Math.max(nearest, (state.from * spread(event)) / state.spread))
      onZoom(state.zoom)
    },
  }
}
