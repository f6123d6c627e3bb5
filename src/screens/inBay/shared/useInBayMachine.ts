/*
 * Finds the station of a machine and passes it on only if it has an in-bay variant. One without a
 * variant counts as failed only when it is current, not while it is merely remembered.
 */
import { useStation } from '@/machine/arrival/useMachineStation'
import { inBayVariant } from '@/running/inBay'

export function useInBayMachine(deviceNo: string) {
  const found = useStation(deviceNo)
  const { station, isCurrent, failed } = found
  const variant = station && inBayVariant(station)
  return { ...found, station: variant && station, variant, failed: failed || (isCurrent && !variant) }
}
