import { useLonger } from '@/platform/timing'

/** In milliseconds. */
const REST = 3000

/**
 * True for a moment after a button has stopped a machine: frightened drivers go on tapping, and what the button offers
 * next would move the machine again.
 */
export const useRestAfterStop = (stops: boolean) => useLonger(stops, REST) && !stops
