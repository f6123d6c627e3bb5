import { useState } from 'react'
import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getWashorderAlarmAPI, machineFboxStatusAPI, type WashAlarmInfo } from '@/api/machines'
import type { WashOrderDetail } from '@/api/washOrders'
import { getStatusCodeByMachineType } from '@/machine/state/machineStatus'
import { usePoll } from '@/platform/timing'
import { isOver } from '@/running/washProgress'

/** An older order says nothing about what the machine does now. */
const RECENT = 20 * 60_000
/** After the driver has closed the alarm, it stays away for a minute, even if the machine still stands. */
const REST = 60_000
const EVERY = 3000

const isStopped = ({ isAlarm, isEmergency, createDate = 0 }: WashOrderDetail) =>
  (isAlarm || isEmergency) && Date.now() - createDate <= RECENT

async function findAlarm(order: WashOrderDetail, { factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))
  const { points } = getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values ?? {})
  const reports = order.isEmergency ? points?.stopData === 1 : points?.waitData !== 1 && points?.warningData === 1
  if (!reports) return undefined
  const alarm = await dataOf(getWashorderAlarmAPI({ orderId: order.orderId }))
  return alarm?.washAlarmCategoryId ? (alarm ?? undefined) : undefined
}

/** The service may recognise an alarm only after the order has ended, so the search goes on until then. */
export function useAlarm(order: WashOrderDetail | undefined, station: MachineStation | undefined, onAlarm: () => void) {
  const [alarm, setAlarm] = useState<WashAlarmInfo>()
  const [restsUntil, rest] = useState(0)
  const [sawWash, setSawWash] = useState(false)
  const ended = !!order && isOver(order)
  if (order && !ended && !sawWash) setSawWash(true)

  async function look(left: () => boolean) {
    if (!order || !station || !isStopped(order) || performance.now() < restsUntil) return
    const found = await findAlarm(order, station)
    if (!found || left()) return
    setAlarm(found)
    onAlarm()
  }
  const isWanted = order && station && isStopped(order) && !alarm && !(ended && restsUntil)
  usePoll(look, isWanted ? (sawWash ? EVERY : Number.POSITIVE_INFINITY) : null, { behind: true })

  function close() {
    rest(performance.now() + REST)
    setAlarm(undefined)
  }
  return { alarm, close }
}
