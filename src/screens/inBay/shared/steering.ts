/** What the driver can have it do; `resume` brings it back from a stop. */
export const Operation = { start: '1', pause: '2', goOn: '3', resume: '4' } as const
export type Operation = (typeof Operation)[keyof typeof Operation]
