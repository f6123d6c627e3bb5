import { dataOf, failureText } from '@/api/answer'
import { microStopMachineV2Api } from '@/api/machines'
import { noteHalt } from '@/machine/state/homing'
import { showLoading, showToast } from '@/platform/dialogs'
import { inTime, TIME_TO_HALT } from '@/utils/inTime'

/** Returns whether the service has accepted the stop command. The driver is told about a failure here. */
export async function halt(deviceNo: string) {
  const endLoading = showLoading()
  const refusal = await inTime(dataOf(microStopMachineV2Api({ deviceNo })), TIME_TO_HALT).then(
    () => undefined,
    failureText,
  )
  endLoading()
  if (refusal) showToast(refusal)
  else noteHalt(deviceNo)
  return !refusal
}
