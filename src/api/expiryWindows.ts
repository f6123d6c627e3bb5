const LENGTH = 5000
const ALLOWED = 2

interface Window {
  start: number
  sessions: Set<number>
}

/**
 * The app repeats a request after a new login. If the same address finds a third session expired within five seconds,
 * it stops, so that it doesn't log in forever. Requests of one session count once.
 */
export function createExpiryWindows() {
  const windows = new Map<string, Window>()
  return {
    allows(url: string, session: number) {
      const known = windows.get(url)
      const { start, sessions } =
        known && Date.now() - known.start <= LENGTH ? known : { start: Date.now(), sessions: new Set<number>() }
      windows.set(url, { start, sessions: sessions.add(session) })
      if (sessions.size > ALLOWED) windows.delete(url)
      return sessions.size <= ALLOWED
    },
    clear(url: string) {
      windows.delete(url)
    },
  }
}
