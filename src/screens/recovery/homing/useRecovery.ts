import { useState } from 'react'
import { microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { Analytics } from '@/api/analytics'
import { dataOf, failureText, wasRefused } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { microOrdinaryAutoResetV2Api } from '@/api/machines'
import { showToast } from '@/platform/dialogs'
import { useWhenOnTop } from '@/platform/page'
import { halt } from './halt'
import { findOnItsWay, useHomingWatch } from './useHomingWatch'

/** The service's number for the notice that the driver accepts before the machine moves. */
const RECOVERY_NOTICE = 5

const report = (step: string) => Analytics.onEventObject(`reset_guide_page_${step}`)

interface RecoveryFor {
  deviceNo: string
  station?: MachineStation
  onHome: () => void
  onStopped: () => void
}

export function useRecovery({ deviceNo, station, onHome, onStopped }: RecoveryFor) {
  /** `unknown`: the command may have failed, or the machine may be moving. */
  const [stage, setStage] = useState<'resting' | 'moving' | 'failed' | 'unknown'>('resting')
  const whenOnTop = useWhenOnTop()

  function fail() {
    if (stage === 'resting' || stage === 'moving') report('fail_modal_pv')
    setStage(findOnItsWay(deviceNo) ? 'unknown' : 'failed')
  }
  const watch = useHomingWatch({
    deviceNo,
    station,
    // the dialog has the stop button, so it opens for every movement, also after a reload or a lost answer
    onMoving: () => setStage('moving'),
    onHome,
    onStuck: fail,
  })

  async function command() {
    try {
      await dataOf(microOrdinaryAutoResetV2Api({ deviceNo }))
      return 'moving'
    } catch (reason) {
      showToast(failureText(reason))
      if (wasRefused(reason)) return 'stuck'
      throw reason
    }
  }
  async function start() {
    report('confirm_modal_reset')
    microSaveOrderAgreeRecordApi({ type: RECOVERY_NOTICE }).catch(() => undefined)
    setStage('moving')
    const reached = await watch.send(command).catch(() => undefined)
    if (reached !== 'stuck') watch.start()
    if (reached !== 'moving') fail()
  }

  async function stop() {
    report('resetting_modal_stop')
    if (!(await halt(deviceNo))) return
    watch.stop()
    // the machine may have arrived meanwhile: then the page that says so stays open
    whenOnTop(onStopped)
  }

  function giveUp() {
    watch.stop()
    setStage('resting')
  }
  return { stage, start, stop, giveUp }
}
