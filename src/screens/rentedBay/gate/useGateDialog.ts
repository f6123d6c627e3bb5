/*
 * Holds the one dialog open at the gate and raises obstacles by itself when station or device
 * readings change. Other hooks open further kinds through open, which replaces the dialog shown
 * before.
 */
import { useCallback, useEffect, useState } from 'react'
import type { IBayDevice, IBayStation } from '@/api/bay'
import { ArmWork } from '@/constants/machine'
import { useIsOnTop } from '@/platform/page'
import { isSelfServiceOff } from './gateView'

export type GateDialogKind = 'locked' | 'reset' | 'far' | 'noSelfService' | 'taken'

function obstacleOf(station?: IBayStation, device?: IBayDevice): GateDialogKind | undefined {
  if (!station) return undefined
  // Self-service being off outranks a lock, and a lock outranks a stopped arm, so a locked device
  // never asks for a reset.
  if (isSelfServiceOff(station)) return 'noSelfService'
  if (device?.deviceLock) return 'locked'
  return device?.workStatus === ArmWork.stopped ? 'reset' : undefined
}

/** Dialogs open only while the page is on top. `station` is undefined while the bay is closed. */
export function useGateDialog(station?: IBayStation, device?: IBayDevice) {
  const isOnTop = useIsOnTop()
  const [kind, setKind] = useState<GateDialogKind>()
  const open = useCallback((next: GateDialogKind) => isOnTop() && setKind(next), [isOnTop])
  const obstacle = obstacleOf(station, device)
  // Runs when the obstacle changes, so a dialog the driver has closed does not return with the
  // next equal reading.
  useEffect(() => {
    if (obstacle) open(obstacle)
  }, [obstacle, open])
  return { kind, open, close: () => setKind(undefined) }
}
