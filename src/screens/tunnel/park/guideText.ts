/*
 * Turns the machine's status into the title and detail that the driver reads.
 */
import { MACHINE_CODE as Code, MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import type { MachineStatus } from '@/machine/state/machineStatus'

const FOLLOW = '按屏幕提示停车'

/** `isNote` marks texts that don't have to be read while driving. */
export function guideText({ step, statusCode, statusTitle, isAtWork }: MachineStatus) {
  // The parked code wins over any title that the machine sent along.
  if (statusCode === Code.CODE_STOP)
    return { title: '车已停好', detail: isAtWork ? '洗车机正在服务中，请等待' : '请点击下一步' }
  if (!statusTitle) return { title: FOLLOW }
  // Outside the parking step the title stands alone, as a note.
  return step === Step.STEP_PARKING ? { title: statusTitle, detail: FOLLOW } : { title: statusTitle, isNote: true }
}
