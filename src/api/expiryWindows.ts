const LENGTH = 5000
const ALLOWED = 2

interface Window {
  start: number
  /** The sessions that were found expired. */
  sessions: Set<number>
}

/**
 * Decides, for each address, whether an expired login is worth another try: for two sessions within five seconds.
 * Requests of one session that expire together count once.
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
