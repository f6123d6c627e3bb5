/** Runs each time the driver comes back to the app from another one; returns what ends that. */
export function onForeground(run: () => void) {
  const listen = () => document.hidden || run()
  document.addEventListener('visibilitychange', listen)
  return () => document.removeEventListener('visibilitychange', listen)
}

const TIME_TO_LEAVE = 3000

/** Completes when the driver is back from the app that was just opened, or hasn't left for it. */
export const backInApp = () =>
  new Promise<void>(resolve => {
    const end = () => {
      stop()
      resolve()
    }
    const stop = onForeground(end)
    setTimeout(() => document.hidden || end(), TIME_TO_LEAVE)
  })
