/*
 * Asks for a machine's points every five seconds and folds each answer into a connection state,
 * from which `tell` and a countdown make what the caller gets. `hear` holds the rules for that
 * state; this hook only feeds it.
 */
import { useState } from 'react'
import { type Answer, succeeded } from '@/api/answer'
import { type MachinePoints, machineFboxStatusAPI } from '@/api/machines'
import type { Id } from '@/api/records'
import type { StationOfMachine } from '@/models/machineStation'
import { useCountdown, usePoll } from '@/platform/timing'
import { CONNECTING, hear, tell } from './boxConnection'

const EVERY = 5000

interface ParkingWatchFor {
  station?: StationOfMachine
  ask?: (deviceId: Id) => Promise<Answer<MachinePoints | null>>
  /** In milliseconds, for a machine that hasn't been online yet. */
  patience?: number
}

const askGantry = (id: Id) => machineFboxStatusAPI({ id })

export function useParkingWatch({ station, ask = askGantry, patience }: ParkingWatchFor) {
  const [connection, setConnection] = useState(CONNECTING)
  const secondsLeft = useCountdown(connection.waitsUntil)
  usePoll(
    async left => {
      // The cast holds because the poll has no interval without a station.
      const { factoryDevice, deviceWithTypeVO } = station as StationOfMachine
      const product = deviceWithTypeVO?.machineType?.productKey ?? ''
      // if the request fails, the machine's last state stays
      const answer = await ask(factoryDevice.deviceId)
      // An answer that reports no success is heard as `null`, while a rejected request never gets
      // here. The updater form builds on the newest state, since the answer arrives later than the
      // render that asked.
      if (!left()) setConnection(before => hear(before, succeeded(answer) ? answer.data : null, product, patience))
    },
    station ? EVERY : null,
  )
  return tell(connection, secondsLeft)
}
