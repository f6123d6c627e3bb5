import { useLonger } from '@/platform/timing'

/** In milliseconds. Frightened drivers tap about once a second, and for several seconds. */
const REST = 6000

/**
 * True for a moment after a button has stopped a machine: frightened drivers go on tapping, and what the button offers
 * next would move the machine again.
 */
export const useRestAfterStop = (stops: boolean, rest = REST) => useLonger(stops, rest) && !stops
