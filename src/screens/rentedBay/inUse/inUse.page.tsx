/*
 * The page for steering a rented wash bay. One call to useBayService brings the order, device,
 * arm, controls and notices, and the page spreads them over its parts. The arm's state decides
 * much of what is seen: manual control adds a note, and an unusable arm puts a phone number in
 * place of the action buttons, while the modes and the remaining time stay.
 */
import { IconChevronRight, IconTargetArrow } from '@tabler/icons-react'
import { wasRefused } from '@/api/answer'
import { PageHeader } from '@/components/header/PageHeader'
import { NoOrder } from '@/components/order/NoOrder'
import { ArmWork } from '@/constants/machine'
import { settings } from '@/constants/settings'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { OutOfReach } from '@/machine/state/OutOfReach'
import { usePageParams } from '@/platform/page'
import { kestroVersionControl } from '@/utils/versions'
import { AvailableTimeCard } from '../shared/AvailableTimeCard'
import { BayNotice } from '../shared/BayNotice'
import { OUT_OF_REACH } from '../shared/bayCodes'
import { ExtendTimeDialog } from '../shared/ExtendTimeDialog'
import { nameOfBay } from '../shared/useBayStation'
import { minutesOf } from '../shared/useBayTime'
import { ActionButtons } from './ActionButtons'
import { BayFirstUseGuide } from './BayFirstUseGuide'
import { BayImage } from './BayImage'
import styles from './inUse.module.css'
import { useBayService } from './useBayService'
import { WashModePanel } from './WashModePanel'

export default function SelfWashPage() {
  const { stationId = '', orderId = '' } = usePageParams()
  // Has to stay above the early return, because React needs the same hooks in the same order on
  // every render.
  const service = useBayService(stationId, orderId)
  const { bay, order, device, arm, controls, areas, extension, notices } = service
  const title = bay.station ? nameOfBay(bay.station) : '自助洗车'

  // Only a refusal without any order data replaces the page. With other failures, or once an order
  // has been read, the normal page is drawn, so the parts below must cope with `order.data` being
  // undefined.
  if (!order.data && wasRefused(order.reason))
    return (
      <>
        <PageHeader title={title} />
        <NoOrder failure={order.reason} mayReopen />
      </>
    )
  // The station may still be missing here, so its version is read with `?.` and the version checks
  // can be handed undefined.
  const { station } = bay
  const isManual = arm.state?.manualControl
  // Also holds back the first-use guide, which waits as well while a notice is open or the arm's
  // state is unknown.
  const isWashing = arm.state?.workStatus === ArmWork.washing
  return (
    <div className="column">
      <PageHeader title={title} />
      <div className={`scrolls ${styles.body}`}>
        <LiveNotice isLive={device.isLive} isStale={!!device.isSilent} />
        <BayImage isArch={kestroVersionControl('kestro2', station?.deviceVersion)} isWashing={isWashing} />
        {controls.view.nextStep && (
          <p className={styles.next} role="status">
            等当前步骤完成后，即将进行{controls.view.nextStep}
          </p>
        )}
        <AvailableTimeCard secondsLeft={order.data && service.secondsLeft} onExtend={extension.open} />
        {isManual && <p className={styles.manual}>现场人员正在手动控制设备</p>}
        <WashModePanel controls={controls} />
        {kestroVersionControl('局部清洗', station?.deviceVersion) && (
          <button type="button" className={styles.areas} aria-busy={areas.busy} onClick={areas.enter}>
            <IconTargetArrow stroke={1.6} aria-hidden />
            <b>局部清洗</b>
            {areas.busy ? <span className="spinner" /> : <IconChevronRight stroke={1.6} aria-hidden />}
          </button>
        )}
      </div>
      {arm.state?.workStatus === ArmWork.unusable ? (
        <OutOfReach text={OUT_OF_REACH} phone={settings.bayPhone} />
      ) : (
        <ActionButtons controls={controls} needsStaff={arm.needsStaff} />
      )}
      <ExtendTimeDialog extension={extension} station={station} />
      <BayNotice kind={notices.kind} minutes={minutesOf(order.data)} actions={notices.actions} />
      <BayFirstUseGuide isHeld={!!notices.kind || isWashing || arm.isUnknown} />
    </div>
  )
}
