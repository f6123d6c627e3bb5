/** The state of a machine that works by itself, as the service names it. */
export const Work = { unusable: '0', ready: '1', washing: '2', stopped: '3', paused: '4' } as const

/** What the driver can have it do; `resume` brings it back from a stop. */
export const Operation = { start: '1', pause: '2', goOn: '3', resume: '4' } as const
export type Operation = (typeof Operation)[keyof typeof Operation]
