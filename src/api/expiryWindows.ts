const LENGTH = 5000
const ALLOWED = 2

/** Decides, for each address, whether an expired login is worth another try: twice within five seconds. */
export function createExpiryWindows() {
  const windows = new Map<string, { count: number; start: number }>()
  return {
    allows(url: string) {
      const known = windows.get(url)
      const current = known && Date.now() - known.start <= LENGTH ? known : { count: 0, start: Date.now() }
      current.count += 1
      windows.set(url, current)
      if (current.count > ALLOWED) windows.delete(url)
      return current.count <= ALLOWED
    },
    clear(url: string) {
      windows.delete(url)
    },
  }
}
