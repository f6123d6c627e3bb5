import { useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { usePoll } from '@/platform/timing'
import { isEmpty, readPoints } from './homing'

const EVERY = 1000

/**
 * Whether the machine would touch nothing on its way: as the driver says, or as the bay's sensors do for a driver who has
 * to leave it. Absent until one of them has spoken.
 */
export function useFreeWay(station: MachineStation | undefined, hasToLeave: boolean) {
  const [isFree, setFree] = useState<boolean>()
  usePoll(
    async left => {
      const points = station && (await readPoints(station))
      if (points && !left()) setFree(isEmpty(points))
    },
    hasToLeave && station ? EVERY : null,
  )
  return [isFree, setFree] as const
}
