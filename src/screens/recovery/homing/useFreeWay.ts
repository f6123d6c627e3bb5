import { useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { isBayEmpty, readPoints } from '@/machine/state/homing'
import { usePageShow } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'

const EVERY = 1000
/** In milliseconds. If the sensors don't answer for longer, a car may have driven in. */
const PATIENCE = 3000

/** A driver who has to leave the bay isn't asked whether the way is free: the sensors decide. */
export function useFreeWay(station: MachineStation | undefined, hasToLeave: boolean) {
  const [isFree, setFree] = useState<boolean>()
  usePoll(
    async left => {
      const points = station && (await inTime(readPoints(station), PATIENCE).catch(() => undefined))
      if (!left()) setFree(points && isBayEmpty(points))
    },
    hasToLeave && station ? EVERY : null,
  )
  // a car may drive in while another page covers this one
  usePageShow(() => hasToLeave && (() => setFree(undefined)))
  return [isFree, setFree] as const
}
