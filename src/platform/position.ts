/*
 * Finds the position through the browser, or through another source set with providePosition.
 * locate starts the source only when no request is held, and keeps the promise for SHARED
 * milliseconds after it settles, so callers close together get one result.
 */
import { GPS } from '@/utils/gps'

/** In the GCJ-02 system of Chinese maps. */
export interface Coordinates {
  latitude: number
  longitude: number
}

export interface PositionError {
  code?: number
  message?: string
}

const LONGEST = 10_000
const SHARED = 1000

/**
 * The browser's code 2, position unavailable, is reported as this one, which is also its code for
 * a timeout; a refusal keeps code 1.
 */
const NO_SIGNAL = 3

export const askBrowser = () =>
  new Promise<Coordinates>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(GPS.gcj_encrypt(coords.latitude, coords.longitude)),
      ({ code, message }) => reject({ code: code === 2 ? NO_SIGNAL : code, message } satisfies PositionError),
      { enableHighAccuracy: true, timeout: LONGEST },
    ),
  )

let source = askBrowser
let running: Promise<Coordinates> | undefined

export const providePosition = (locate = askBrowser) => {
  // Without clearing the held promise, the next locate could still return a result of the old
  // source.
  source = locate
  running = undefined
}

/** Calls during a fix, and just after it, share its result. */
export function locate() {
  if (!running) {
    running = source()
    const end = () =>
      void setTimeout(() => {
        running = undefined
      }, SHARED)
    // Failures are shared for the same time. Handling them here only keeps this branch from an
    // unhandled rejection; callers still receive them.
    running.then(end, end)
  }
  return running
}
