/*
 * Gathers what the progress page knows about one refuelling. The order is polled, and its state
 * decides through useLaneTurn whether the robot still works for this driver. Only then is the lane
 * followed live, and its events feed the alerts, the progress and the pump reading. Polling of the
 * alerts steps in when the live connection is down.
 */
import { useEffect, useState } from 'react'
import { dataOf, recordOf } from '@/api/answer'
import { readLaneEvent } from '@/api/laneEvents'
import { getOrderInfoApi, getStationInfoApi, getStationProgressInfoApi, type PumpReading } from '@/api/refuelling'
import { Cover } from '@/constants/refuelling'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { usePoll } from '@/platform/timing'
import { isFinished, rememberRefuelling } from '@/running/refuelOrder'
import { newerOf, stepOf } from './pump'
import { useAlerts } from './useAlerts'
import { useLaneTurn } from './useLaneTurn'

const EVERY = 5000
/**
 * One more than the last step shown: stepOf cuts 6 down to 5, so the end must be read from the raw
 * progress.
 */
const ALL_DONE = 6

export function useRefuelling(stationId: string, orderId: string) {
  const order = useReading(() => recordOf(getOrderInfoApi({ id: orderId })))
  const [isSettled, setSettled] = useState(false)
  // Stops once the order is finished. An empty orderId starts no polling.
  usePoll(order.read, orderId && !isFinished(order.data) ? EVERY : null)

  const turn = useLaneTurn(stationId, order.data)
  const isRunning = turn === 'ours'
  useEffect(() => {
    if (isRunning) rememberRefuelling()
  }, [isRunning])
  const alerts = useAlerts(stationId, turn)
  const [live, setLive] = useState<PumpReading>()
  // onMessage uses progress itself, so it must not run before this call has returned. One event
  // may carry several parts, and a progress of 0 counts too.
  const progress = useLiveReading({
    service: 'halvo',
    stationId: isRunning ? stationId : undefined,
    ask: () => dataOf(getStationProgressInfoApi({ orderId })),
    onMessage(text) {
      const event = readLaneEvent(text)
      if (event.message) alerts.hear(event.message)
      if (event.progress !== undefined) progress.patch({ oilProgress: event.progress })
      if (event.pump) setLive(event.pump)
    },
  })
  const { isLive } = progress
  const { refresh } = alerts
  useEffect(() => {
    if (isLive) refresh()
  }, [isLive, refresh])
  // Compares with false, so a connection whose state isn't known yet starts no polling. After the
  // order, reports are still read until the driver has confirmed the closed tank.
  usePoll(async () => refresh(), isLive === false || (turn === 'free' && !isSettled) ? EVERY : null)

  const isAllDone = (progress.data?.oilProgress ?? 0) >= ALL_DONE
  const { read } = order
  // Reads the order at once at the end, without waiting for the next poll.
  useEffect(() => {
    if (isAllDone) read()
  }, [isAllDone, read])

  const lane = useLoad(stationId || undefined, () =>
    dataOf(getStationInfoApi({ stationId, sourceLongitude: '0', sourceLatitude: '0' })),
  )
  // isComplete is also true before the first order arrives, because the turn is 'others' until
  // then. Callers must check order.data first.
  return {
    order,
    alerts,
    isLive,
    prices: lane.data?.price,
    step: stepOf(progress.data?.oilProgress),
    pump: newerOf(order.data ?? {}, live),
    isRunning,
    /** A driver who has opened the tank also closes it, so the robot has nothing left to do. */
    isComplete: isSettled || !isRunning || (isAllDone && order.data?.coverMode === Cover.self),
    finish: () => setSettled(true),
  }
}
