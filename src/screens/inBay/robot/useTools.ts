/*
 * Reads the state of the bay's hand tools and switches the vacuum. The machine arrives later than
 * the first render, and until then nothing is requested, polled or sent. The vacuum command
 * follows the reported dust state and speeds up polling while it is busy.
 */
import { dataOf } from '@/api/answer'
import { getA0ControlStatusAPI, getA0SingleControlAPI } from '@/api/inBayMachines'
import type { MachineDevice } from '@/api/machineInfo'
import { useCommand } from '@/loading/useCommand'
import { useReading } from '@/loading/useReading'
import { usePoll } from '@/platform/timing'
import { AT_ONCE, OFTEN } from '../shared/usePaidTime'
import { type ToolStatus, toolKeys, toolStatus } from './tools'

/** For so many milliseconds after a change the vacuum can't be switched again. */
const REST = 2000

export function useTools(orderId: string, hasEnded: boolean, machine?: MachineDevice) {
  const tools = useReading<ToolStatus>(async known => {
    if (!machine) return undefined
    const keys = Object.values(toolKeys).join(',')
    // An empty answer counts as no points, so each tool keeps its known state, or is off if there
    // is none yet.
    return toolStatus((await dataOf(getA0ControlStatusAPI({ deviceId: machine.boxUid, keys }))) ?? {}, known)
  })
  const vacuum = useCommand(tools.data?.dust, REST)
  usePoll(tools.read, !machine || hasEnded ? null : vacuum.busy ? AT_ONCE : OFTEN)

  // Without a machine the tap has no effect, as there is no device to address.
  function switchVacuum(on: boolean) {
    const command = { commandName: toolKeys.dust, value: on ? '1' : '0', orderId }
    if (machine) vacuum.send(() => getA0SingleControlAPI({ deviceId: machine.deviceId, ...command }))
  }
  return { status: tools.data, vacuum, switchVacuum, read: tools.read }
}
