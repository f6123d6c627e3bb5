import { useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { useLoad } from '@/platform/useLoad'
import { readPlate } from './plateReading'

/** The plate of the car at the machine: what its camera reads, or what the driver's photo says. */
export function usePlate(station?: MachineStation) {
  const reading = useLoad(station && String(station.id), () => readPlate(station as MachineStation))
  const [corrected, setPlate] = useState<string>()
  return {
    plate: corrected ?? reading.data ?? '',
    isRead: corrected !== undefined || reading.settled,
    setPlate,
  }
}
