/*
 * Shows the waiting dialog for as long as the purchase has something to wait for, and passes the
 * done code only once the machine has started.
 */
import { MACHINE_CODE } from '@/constants/machine'
import { WashLoadingModal } from '@/running/WashLoadingModal'
import type { MachinePurchase } from './useMachinePurchase'

export const StartProgress = ({ purchase: { waiting, hasStarted } }: { purchase: MachinePurchase }) =>
  waiting ? (
    <WashLoadingModal
      washLoadingText={waiting.text ?? ''}
      statusCode={hasStarted ? MACHINE_CODE.CODE_DONE : undefined}
      startUpCountDown={waiting.secondsLeft}
    />
  ) : null
