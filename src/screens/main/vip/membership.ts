const DAY = 86_400_000

/** The day of being a member that now is; the first one begins at once. */
export const memberDay = (since: number | undefined, now: number) =>
  Math.max(1, Math.ceil((now - (since ?? now)) / DAY))
