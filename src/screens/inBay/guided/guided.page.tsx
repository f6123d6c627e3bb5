/*
 * Puts the guided wash on the screen: useGuidedWash supplies one object, and the controls, the
 * mode panel and the dialog all read from it. When the arm is out of reach, a message takes the
 * place of the controls. A notice opens a dialog whose button may also reset the arm.
 */
import { wasRefused } from '@/api/answer'
import { ModalCard } from '@/components/dialog/ModalCard'
import { OutOfReach } from '@/machine/state/OutOfReach'
import { usePageParams } from '@/platform/page'
import { formatClock } from '@/utils/format'
import { BayScreen, TimeLeft } from '../shared/BayScreen'
import { Operation } from '../shared/steering'
import { UnknownOrder } from '../shared/UnknownOrder'
import { ArmControls } from './ArmControls'
import emergencyStop from './emergencyStop.svg'
import picture from './guidedBay.svg'
import { ModePanel } from './ModePanel'
import { notices } from './notices'
import { useGuidedWash } from './useGuidedWash'

export default function WashA0Serve2Page() {
  const { orderId = '', deviceNo = '' } = usePageParams()
  const wash = useGuidedWash({ orderId, deviceNo })
  const { order, time, notice, closeNotice, arm } = wash
  const card = notice && notices[notice]

  // The buttons of moveBlock and stop read 复位, so confirming them sends the reset before the
  // dialog closes. Hiding the dialog goes straight to closeNotice and sends nothing.
  function confirm() {
    if (notice === 'moveBlock' || notice === 'stop') arm.operate(Operation.resume)
    closeNotice()
  }

  // Counts only while no order has been read; a refusal after that leaves the screen and its stop
  // button in place.
  if (!order.data && wasRefused(order.reason)) return <UnknownOrder failure={order.reason} />
  return (
    <BayScreen
      title={order.data?.factoryName || 'A0自助洗车'}
      picture={picture}
      isStale={wash.isStale}
      foot={wash.isOutOfReach ? <OutOfReach text="设备暂不可用，请等待或联系客服" /> : <ArmControls wash={wash} />}
    >
      <TimeLeft label="可用时长" text={time.secondsLeft === undefined ? '--:--:--' : formatClock(time.secondsLeft)} />
      <ModePanel wash={wash} />
      {card && (
        <ModalCard
          key={notice}
          show
          {...card}
          img={notice === 'stop' ? emergencyStop : undefined}
          confirmFn={confirm}
          hideFn={closeNotice}
        />
      )}
    </BayScreen>
  )
}
