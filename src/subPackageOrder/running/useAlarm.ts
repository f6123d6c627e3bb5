import { useEffect, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getWashorderAlarmAPI, machineFboxStatusAPI, type WashAlarmInfo } from '@/api/machines'
import type { WashOrderDetail } from '@/api/washOrders'
import type { StationOfMachine } from '@/models/machineStation'
import { readMoment } from '@/utils/dates'
import { getStatusCodeByMachineType } from '@/wash/machine/machineStatus'

/** An older order says nothing of what the machine does now. */
const RECENT = 20 * 60_000
/** Who has closed the popup is left alone for a while, though the machine still stands. */
const REST = 60_000

const isStopped = ({ isAlarm, isEmergency, createDate }: WashOrderDetail) =>
  (!!Number(isAlarm) || !!Number(isEmergency)) && Date.now() - readMoment(createDate) <= RECENT

/** What stopped the machine; nothing while it doesn't report so itself, or the service hasn't recognised it yet. */
async function findAlarm(order: WashOrderDetail, { factoryDevice, deviceWithTypeVO }: StationOfMachine) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))
  const { points } = getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values ?? {})
  const reports = Number(order.isEmergency)
    ? points?.stopData === 1
    : points?.waitData !== 1 && points?.warningData === 1
  if (!reports) return undefined
  const alarm = await dataOf(getWashorderAlarmAPI({ orderId: order.orderId }))
  return Number(alarm?.washAlarmCategoryId) ? (alarm ?? undefined) : undefined
}

/** Looks for an alarm with each news of the order; one that the driver has closed may come back later. */
export function useAlarm(
  order: WashOrderDetail | undefined,
  station: StationOfMachine | undefined,
  onAlarm: () => void,
) {
  const [alarm, setAlarm] = useState<WashAlarmInfo>()
  const busy = useRef(false)
  const restsUntil = useRef(0)
  const left = useRef(false)
  useEffect(() => {
    left.current = false
    return () => {
      left.current = true
    }
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only news of the order or the station count
  useEffect(() => {
    if (!order || !station || !isStopped(order) || alarm || busy.current || Date.now() < restsUntil.current) return
    busy.current = true
    findAlarm(order, station)
      .catch(() => undefined)
      .then(found => {
        busy.current = false
        if (!found || left.current) return
        setAlarm(found)
        onAlarm()
      })
  }, [order, station])
  function close() {
    restsUntil.current = Date.now() + REST
    setAlarm(undefined)
  }
  return { alarm, close }
}
