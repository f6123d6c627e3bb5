import { useState } from 'react'
import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getWashorderAlarmAPI, machineFboxStatusAPI, type WashAlarmInfo } from '@/api/machines'
import type { WashOrderDetail } from '@/api/washOrders'
import { getStatusCodeByMachineType } from '@/machine/state/machineStatus'
import { usePoll } from '@/platform/timing'
import { isOver } from '@/running/washProgress'
import { inTime } from '@/utils/inTime'

/** An older order says nothing of what the machine does now. */
const RECENT = 20 * 60_000
/** Who has closed the popup is left alone for a while, though the machine still stands. */
const REST = 60_000
const EVERY = 3000

const isStopped = ({ isAlarm, isEmergency, createDate = 0 }: WashOrderDetail) =>
  (isAlarm || isEmergency) && Date.now() - createDate <= RECENT

/** What stopped the machine; nothing while it doesn't report so itself, or the service hasn't recognised it yet. */
async function findAlarm(order: WashOrderDetail, { factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))
  const { points } = getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values ?? {})
  const reports = order.isEmergency ? points?.stopData === 1 : points?.waitData !== 1 && points?.warningData === 1
  if (!reports) return undefined
  const alarm = await dataOf(getWashorderAlarmAPI({ orderId: order.orderId }))
  return alarm?.washAlarmCategoryId ? (alarm ?? undefined) : undefined
}

/**
 * Looks for an alarm until the service has recognised it, also when the order ends meanwhile; once for an order that
 * had ended before. One that the driver has closed may come back later, while the wash isn't over.
 */
export function useAlarm(order: WashOrderDetail | undefined, station: MachineStation | undefined, onAlarm: () => void) {
  const [alarm, setAlarm] = useState<WashAlarmInfo>()
  const [restsUntil, rest] = useState(0)
  const [sawWash, setSawWash] = useState(false)
  const ended = !!order && isOver(order)
  if (order && !ended && !sawWash) setSawWash(true)

  async function look(left: () => boolean) {
    if (!order || !station || !isStopped(order) || Date.now() < restsUntil) return
    const found = await inTime(findAlarm(order, station))
    if (!found || left()) return
    setAlarm(found)
    onAlarm()
  }
  const isWanted = order && station && isStopped(order) && !alarm && !(ended && restsUntil)
  usePoll(look, isWanted ? (sawWash ? EVERY : Number.POSITIVE_INFINITY) : null, { behind: true })

  function close() {
    rest(Date.now() + REST)
    setAlarm(undefined)
  }
  return { alarm, close }
}
