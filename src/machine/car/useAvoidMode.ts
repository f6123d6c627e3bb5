import { useState } from 'react'
import type { StationOfMachine } from '@/models/machineStation'
import { getStorage, setStorage } from '@/platform/storage'
import type { AvoidMode } from './AvoidModePopup'

const KEY = 'Q_CWMini_AvoidModel'
/** Cars of the government always carry something on the roof. */
const GOVERNMENT = '政府单位'

export function useAvoidMode(station?: StationOfMachine) {
  const [chosen, setChosen] = useState<AvoidMode>(() => (getStorage<unknown>(KEY) === '1' ? '1' : '0'))
  const isOffered = !!station?.factoryDevice.adStatus
  const mode = station?.factoryDevice.businessCategory === GOVERNMENT ? '1' : chosen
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
