/*
 * Holds the dialogs and sheets that lie over the service screen and turns their answers into
 * actions on the service. The shared dialog state decides which question is open, while the resume
 * dialog follows the robot's own status.
 */
import { ArmWork } from '@/constants/machine'
import { callHotLine } from '@/models/contact'
import { Operation } from '../shared/steering'
import { DeviceResumeModal } from './DeviceResumeModal'
import { ExtendPayModal } from './ExtendPayModal'
import { ServiceDialog, type ServiceDialogKind } from './ServiceDialog'
import type { Service } from './useService'

export function ServiceLayers({ service }: { service: Service }) {
  const { wash, tools, extension, dialog, finish } = service
  const { command, operate } = wash
  // A stopped robot brings up the resume dialog, which gives way when the time is over or the
  // driver is being asked to end the order. The way out to that question appears only after a
  // command has failed.
  const isStopped = wash.arm.state?.workStatus === ArmWork.stopped

  function confirm(kind: ServiceDialogKind) {
    // this dialog stays open in case the service refuses
    if (kind === 'closeOrder') return finish()
    // The other kinds close before they act.
    dialog.close()
    if (kind === 'openDevice') operate(Operation.start)
    if (kind === 'openDust') tools.switchVacuum(true)
    if (kind === 'errorDevice') callHotLine()
  }

  // Declining the last offer ends the order without a further question; otherwise it only closes
  // the sheet.
  function declineTime() {
    extension.close()
    if (extension.isLast) finish()
  }

  return (
    <>
      {extension.extendParams && (
        <ExtendPayModal
          show={extension.isOpen}
          isLast={extension.isLast}
          extendParams={extension.extendParams}
          waitsFor={extension.waitsFor}
          onClose={declineTime}
          onSubmit={extension.buy}
        />
      )}
      <DeviceResumeModal
        show={isStopped && !extension.isTimeOver && dialog.kind !== 'closeOrder'}
        isResuming={command.busy}
        onSubmit={() => operate(Operation.resume)}
        onEnd={command.failed ? () => dialog.open('closeOrder') : undefined}
      />
      <ServiceDialog kind={dialog.kind} onConfirm={confirm} onClose={dialog.close} />
    </>
  )
}
