/**
 * Tells the network's state as the browser knows it: `fetch` reads it once, and a listener gets it
 * on each online or offline event until the returned function is called.
 */
export interface NetworkState {
  type: string
  isConnected: boolean
  isInternetReachable?: boolean
}

const current = (): NetworkState => ({
  type: (navigator as { connection?: { type?: string } }).connection?.type ?? 'other',
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
})

export const myNetInfo = {
  fetch: async () => current(),
  addEventListener(listener: (state: NetworkState) => void) {
    const tell = () => listener(current())
    addEventListener('online', tell)
    addEventListener('offline', tell)
    return () => {
      removeEventListener('online', tell)
      removeEventListener('offline', tell)
    }
  },
}
