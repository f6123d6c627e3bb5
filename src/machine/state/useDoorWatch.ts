/*
 * Polls a station's door camera and turns its warnings into one value, which `withDoors` uses to
 * hold back a machine that would otherwise be ready. Polling begins only after the station is
 * known to have a camera; until then the doors count as closed.
 */
import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { electronFenceHasAPI, electronFenceStatusAPI } from '@/api/machines'
import type { Id } from '@/api/records'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { useLoad } from '@/loading/useLoad'
import { usePoll } from '@/platform/timing'
import type { MachineStatus } from './machineStatus'

/**
 * Left and right add up to both (1 + 2 = 3), which `useDoorWatch` relies on when it sums the two
 * sides.
 */
export const OpenDoors = { none: 0, left: 1, right: 2, both: 3 } as const
export type OpenDoors = (typeof OpenDoors)[keyof typeof OpenDoors]

const EVERY = 1000

const sides: Record<OpenDoors, string> = {
  [OpenDoors.none]: '',
  [OpenDoors.left]: '左侧',
  [OpenDoors.right]: '右侧',
  [OpenDoors.both]: '两侧',
}

/**
 * Meant for an open door: with `none` the text would name no side, so `withDoors` rules that out
 * first.
 */
export const openDoorText = (doors: OpenDoors) => `请关闭车门，检测到${sides[doors]}车门未关`

/** A car with an open door isn't ready, even if it is parked well. */
export const withDoors = (machine: MachineStatus, doors: OpenDoors): MachineStatus =>
  machine.statusCode === Code.CODE_STOP && doors !== OpenDoors.none
    ? { ...machine, statusCode: Code.CODE_DEFAULT, statusTitle: openDoorText(doors) }
    : machine

/** At stations without a camera for the doors, they count as closed. */
export function useDoorWatch(factoryId?: Id): OpenDoors {
  const [doors, setDoors] = useState<OpenDoors>(OpenDoors.none)
  const camera = useLoad(factoryId, () => dataOf(electronFenceHasAPI({ factoryId: factoryId as Id })))
  usePoll(
    async left => {
      const points = await dataOf(electronFenceStatusAPI({ factoryId: factoryId as Id }))
      // Without points the last known doors stay, so a gap in the answers doesn't close an open
      // door.
      if (left() || !points) return
      const isOpen = (side: string) => points[`视觉检测-${side}车门预警`] === 1
      setDoors(((isOpen('左') ? OpenDoors.left : 0) + (isOpen('右') ? OpenDoors.right : 0)) as OpenDoors)
    },
    camera.data ? EVERY : null,
  )
  return doors
}
