import { useState } from 'react'
import { type Answer, succeeded } from '@/api/answer'
import { type MachinePoints, machineFboxStatusAPI } from '@/api/machines'
import type { Id } from '@/api/records'
import type { StationOfMachine } from '@/models/machineStation'
import { useCountdown, usePoll } from '@/platform/timing'
import { CONNECTING, hear, tell } from './boxConnection'

const EVERY = 5000

interface ParkingWatchFor {
  /** Absent while nothing is to be watched. */
  station?: StationOfMachine
  ask?: (deviceId: Id) => Promise<Answer<MachinePoints | null>>
  /** Milliseconds for which a box that hasn't been online yet is waited for. */
  patience?: number
}

const askGantry = (id: Id) => machineFboxStatusAPI({ id })

/** Follows a machine while the driver parks: its code, and what the driver reads meanwhile. */
export function useParkingWatch({ station, ask = askGantry, patience }: ParkingWatchFor) {
  const [connection, setConnection] = useState(CONNECTING)
  const secondsLeft = useCountdown(connection.waitsUntil)
  usePoll(
    async left => {
      const { factoryDevice, deviceWithTypeVO } = station as StationOfMachine
      const product = deviceWithTypeVO?.machineType?.productKey ?? ''
      // a request that fails says nothing of the machine
      const answer = await ask(factoryDevice.deviceId)
      if (!left()) setConnection(before => hear(before, succeeded(answer) ? answer.data : null, product, patience))
    },
    station ? EVERY : null,
  )
  return tell(connection, secondsLeft)
}
