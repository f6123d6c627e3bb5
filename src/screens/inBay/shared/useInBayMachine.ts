import { useStation } from '@/machine/arrival/useMachineStation'
import { inBayVariant } from '@/running/inBay'

export function useInBayMachine(deviceNo: string) {
  const { station, isCurrent, failed, reload } = useStation(deviceNo)
  const variant = station && inBayVariant(station)
  return { station: variant && station, variant, isCurrent, failed: failed || (isCurrent && !variant), reload }
}
