/*
 * Main screen of a running robot wash, with the clock, the scene, the robot's panel, the vacuum
 * button and the footer. It keeps no state: everything is read from the service, and presses go
 * either straight to it or through a dialog first.
 */
import { PageHeader } from '@/components/header/PageHeader'
import { Card } from '@/components/parts/Card'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { Operation } from '../shared/steering'
import { DustControlButton } from './DustControlButton'
import { MachineScene } from './MachineScene'
import { ServiceFooter } from './ServiceFooter'
import { SmartWashPanel } from './SmartWashPanel'
import styles from './service.module.css'
import type { Service } from './useService'

export function ServiceScreen({ service }: { service: Service }) {
  const { wash, tools, extension, dialog, view, clock } = service
  const title = (
    <>
      自助洗车中 <b className={styles.clock}>{clock}</b>
    </>
  )
  // Actions that could surprise someone in the bay ask first: starting the robot and turning the
  // vacuum on open a dialog, and ServiceLayers acts on the answer. Other robot operations and
  // turning the vacuum off take effect without a question. Ending the order also goes through a
  // dialog.
  return (
    <div className={`column ${styles.screen}`}>
      <PageHeader title={title} />
      <LiveNotice isStale={wash.isStale} belowHeader />
      <div className="scrolls">
        <MachineScene order={wash.order.data} />
        <SmartWashPanel
          view={view}
          stepList={wash.steps}
          btnLoading={wash.arm.isBusy(wash.command.busy)}
          needsStaff={wash.arm.needsStaff}
          onChangeDeviceStatus={operation =>
            operation === Operation.start ? dialog.open('openDevice') : wash.operate(operation)
          }
        />
        <Card className={styles.tools}>
          <h2>自主控制</h2>
          <DustControlButton
            controlStatus={tools.status}
            controlLoading={tools.vacuum.busy}
            onChange={() => (tools.status?.dust ? tools.switchVacuum(false) : dialog.open('openDust'))}
          />
        </Card>
      </div>
      <ServiceFooter isExtend={extension.isSold} onClose={() => dialog.open('closeOrder')} onExtend={extension.open} />
    </div>
  )
}
