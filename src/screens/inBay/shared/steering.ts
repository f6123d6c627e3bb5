/** `goOn` ends a pause, `resume` brings a stopped machine back to its place. */
export const Operation = { start: '1', pause: '2', goOn: '3', resume: '4' } as const
export type Operation = (typeof Operation)[keyof typeof Operation]
