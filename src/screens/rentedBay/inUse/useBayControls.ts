/*
 * Turns the driver's taps into commands for the bay: a control button, a wash mode, or the step to
 * come next. Requests made here pass through `watched`, which reacts to two kinds of refusal. What
 * may be pressed comes from bayWashView, and the busy flags keep a second command from starting on
 * top of the first.
 */
import { useEffect, useState } from 'react'
import { type Answer, codeOf, listOf, succeeded } from '@/api/answer'
import {
  getClientModeInfoListApi,
  type IBayDevice,
  type IBayMode,
  updateClientCustomStepApi,
  updateClientModeInfoAndDeviceStatusApi,
} from '@/api/bay'
import type { Id } from '@/api/records'
import { useCommand } from '@/loading/useCommand'
import { useReading } from '@/loading/useReading'
import type { Arm } from '@/machine/state/useArm'
import { showToast } from '@/platform/dialogs'
import { Refused } from '../shared/bayCodes'
import { useBayPosition } from '../shared/bayPosition'
import type { Reset } from '../shared/useReset'
import { type BayStep, bayWashView, type ControlButton } from './washView'

const PAUSE = '2'

interface ControlsOf {
  stationId: string
  orderId: string
  device?: IBayDevice
  arm: Arm<IBayDevice>
  machine: Reset
  order: (code: string) => Promise<Answer>
  onTimeUsedUp: () => void
  onOrderGone: () => void
}

export function useBayControls({ stationId, orderId, device, arm, machine, order, ...refusals }: ControlsOf) {
  const workStatus = device?.workStatus
  const modes = useReading(() => listOf(getClientModeInfoListApi({ stationId })))
  const readModes = modes.read
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the state changes, another mode may run
  useEffect(() => void readModes(), [workStatus, readModes])

  /** Some refusals open a notice or another page. The caller shows their text. */
  async function watched(asked: Promise<Answer>) {
    const heed = (refusal: unknown) => {
      if (codeOf(refusal) === Refused.timeUsedUp) refusals.onTimeUsedUp()
      if (codeOf(refusal) === Refused.orderGone) refusals.onOrderGone()
    }
    // A refusal can come as a rejected promise or as an answer without success, so both are
    // examined. The failure is thrown on and the answer returned, so the sender still learns the
    // outcome.
    const answer = await asked.catch(failure => {
      heed(failure)
      throw failure
    })
    if (!succeeded(answer)) heed(answer)
    return answer
  }

  const { position } = useBayPosition()
  const command = useCommand(workStatus)
  // Kept apart from `command`, so choosing a next step doesn't make the modes look busy.
  const choice = useCommand(device?.customStep ?? undefined)
  const [starting, setStarting] = useState<Id>()
  const view = bayWashView(arm, modes.data ?? [], machine.isResetting)
  const busy = arm.isBusy(command.busy || machine.isResetting)

  return {
    modes,
    view,
    busy,
    watched,
    starting: command.busy ? starting : undefined,
    isChoosing: choice.busy,
    reset: machine.reset,
    press({ command: code }: ControlButton) {
      const ask = () => watched(order(code))
      // Pausing takes its own way before anything else, so it isn't tied to `command` being free.
      if (code === PAUSE) return arm.pause(ask)
      // Without this, a command from the button would show the spinner on the mode tapped last.
      setStarting(undefined)
      if (code === '4') return machine.reset(code)
      arm.noteCommand()
      command.send(ask)
    },
    start({ id }: IBayMode) {
      if (device?.manualControl) return showToast('设备手动控制中，请先复位再清洗')
      // A control button means the arm is washing, paused, stopped or unknown, so no new mode may
      // start.
      if (busy || view.button) return
      setStarting(id)
      arm.noteCommand()
      command.send(() => watched(updateClientModeInfoAndDeviceStatusApi({ orderId, id, ...position })))
    },
    /** A tap on the step that is already the next one cancels the choice. */
    choose({ id, state }: BayStep) {
      if (choice.busy || state === 'running') return
      // With step 11 as the next one, a tap on 11 sends '0' and a tap on 13 sends 13.
      const customStep = state === 'next' ? '0' : id
      choice.send(() => watched(updateClientCustomStepApi({ orderId, customStep, ...position })))
    },
  }
}

export type BayControls = ReturnType<typeof useBayControls>
