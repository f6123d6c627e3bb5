import { useState } from 'react'
import type { StationOfMachine } from '@/models/machineStation'
import { getStorage, setStorage } from '@/platform/storage'
import type { AvoidMode } from './AvoidModePopup'

const KEY = 'Q_CWMini_AvoidModel'
/** Cars of the government always carry something on the roof. */
const GOVERNMENT = '政府单位'

/** At a station of the government, each visit starts with the roof avoided; `isFixed` means that it stays so. */
export function useAvoidMode(station?: StationOfMachine, isFixed = false) {
  const [remembered] = useState<AvoidMode>(() => (getStorage<unknown>(KEY) === '1' ? '1' : '0'))
  const [chosen, setChosen] = useState<AvoidMode>()
  const isOffered = !!station?.factoryDevice.adStatus
  const isOfficial = station?.factoryDevice.businessCategory === GOVERNMENT
  const mode = (isOfficial && isFixed ? undefined : chosen) ?? (isOfficial ? '1' : remembered)
  return {
    isOffered,
    mode,
    choose(next: AvoidMode) {
      setStorage(KEY, next)
      setChosen(next)
    },
    avoidsRoof: isOffered && mode === '1',
  }
}
