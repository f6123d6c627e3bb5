import { useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { isEmpty, readPoints } from '@/machine/state/homing'
import { usePageShow } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'

const EVERY = 1000
/** Sensors that say nothing for longer may have missed a car. */
const PATIENCE = 3000

/**
 * Whether the machine would touch nothing on its way: as the driver says, or as the bay's sensors do for a driver who has
 * to leave it. Absent until one of them has spoken.
 */
export function useFreeWay(station: MachineStation | undefined, hasToLeave: boolean) {
  const [isFree, setFree] = useState<boolean>()
  usePoll(
    async left => {
      const points = station && (await inTime(readPoints(station), PATIENCE).catch(() => undefined))
      if (!left()) setFree(points && isEmpty(points))
    },
    hasToLeave && station ? EVERY : null,
  )
  // a car may drive in while another page covers this one
  usePageShow(() => hasToLeave && (() => setFree(undefined)))
  return [isFree, setFree] as const
}
