import { GPS } from '@/utils/gps'

/** Degrees in the GCJ-02 system. */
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

/** The sandbox brings a source of its own, whose positions are GCJ-02 too; without one the browser is asked. */
export const providePosition = (locate = askBrowser) => {
  source = locate
  running = undefined
}

/** One position fix. Whoever asks while it runs, or just after, gets the same one. */
export function locate() {
  if (!running) {
    running = source()
    const end = () =>
      void setTimeout(() => {
        running = undefined
      }, SHARED)
    running.then(end, end)
  }
  return running
}
