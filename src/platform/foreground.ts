export function onForeground(run: () => void) {
  const listen = () => document.hidden || run()
  document.addEventListener('visibilitychange', listen)
  return () => document.removeEventListener('visibilitychange', listen)
}

const TIME_TO_LEAVE = 3000

/** Completes when the driver is back from the app that was just opened, or when that app hasn't opened. */
export const backInApp = () =>
  new Promise<void>(resolve => {
    const end = () => {
      stop()
      resolve()
    }
    const stop = onForeground(end)
    setTimeout(() => document.hidden || end(), TIME_TO_LEAVE)
  })
