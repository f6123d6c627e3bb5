import { dataOf, failureText } from '@/api/answer'
import { microStopMachineV2Api } from '@/api/machines'
import { showLoading, showToast } from '@/platform/dialogs'
import { inTime } from '@/utils/inTime'

/** Whoever sees danger and gets no answer has to be able to try again. */
const TIME_TO_STOP = 5000

/** Stops a machine on its way to its place. Completes with whether it has been told; says so when it hasn't. */
export async function halt(deviceNo: string) {
  const endLoading = showLoading()
  const refusal = await inTime(dataOf(microStopMachineV2Api({ deviceNo })), TIME_TO_STOP).then(
    () => undefined,
    failureText,
  )
  endLoading()
  if (refusal) showToast(refusal)
  return !refusal
}
