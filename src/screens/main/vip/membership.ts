const DAY = 86_400_000

/** The day on which the driver joins is day 1. */
export const memberDay = (since: number | undefined, now: number) =>
  Math.max(1, Math.ceil((now - (since ?? now)) / DAY))
