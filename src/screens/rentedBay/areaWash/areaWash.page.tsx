/*
 * Runs the page for washing chosen parts of a car. useAreaWash holds the whole state, and the page
 * passes pieces of it down: touches on the canvas go to the task together with the link, and
 * presses of the two action buttons go to wash.press. Dialogs, the extension of time and the guide
 * sit beside this flow.
 */
import { wasRefused } from '@/api/answer'
import { NoOrder } from '@/components/order/NoOrder'
import { Card } from '@/components/parts/Card'
import { type GuideSteps, StepGuide } from '@/machine/guide/StepGuide'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { usePageParams, usePageTitle } from '@/platform/page'
import { AvailableTimeCard } from '../shared/AvailableTimeCard'
import { ExtendTimeDialog } from '../shared/ExtendTimeDialog'
import { useBayGuide } from '../shared/useBayGuide'
import { nameOfBay } from '../shared/useBayStation'
import { ActionButton } from './ActionButton'
import { AreaDialogs } from './AreaDialogs'
import styles from './areaWash.module.css'
import { LinkStatus } from './LinkStatus'
import { useAreaWash } from './useAreaWash'
import { WashCanvas } from './WashCanvas'

/**
 * The targets are found by their aria-label, so these texts must stay equal to the labels of the
 * canvas section and of the foot section below.
 */
const steps: GuideSteps = [
  { target: '[aria-label="选择冲洗区域"]', text: '在图上点选需要冲洗的区域，可以选多个' },
  { target: '[aria-label="开始冲洗"]', text: '选好后点“冲水”或“泡沫”开始，再点一次暂停' },
]

/**
 * While held, the guide stays hidden without being finished, so it can still show once the hold
 * ends.
 */
function PartWashGuide({ isHeld }: { isHeld: boolean }) {
  const { isOpen, finish } = useBayGuide('localFlushingGuide')
  return <StepGuide show={isOpen && !isHeld} label="局部清洗使用引导" steps={steps} onDone={finish} />
}

export default function SelfWashPartPage() {
  // Missing parameters become empty strings, because the hook below is called in any case.
  const { stationId = '', orderId = '' } = usePageParams()
  const wash = useAreaWash(stationId, orderId)
  const { bay, order, device, task, link, extension } = wash
  usePageTitle(bay.station?.stationName && nameOfBay(bay.station))

  // Just a refused order replaces the page, and only while there is no order data. After other
  // failures the page stays up, and the time card gets no seconds until the order is there.
  if (!order.data && wasRefused(order.reason)) return <NoOrder failure={order.reason} mayReopen />
  return (
    <div className="column">
      <div className={`scrolls ${styles.body}`}>
        <LiveNotice isLive={device.isLive} isStale={!!device.isSilent} />
        <AvailableTimeCard secondsLeft={order.data && wash.secondsLeft} onExtend={extension.open} />
        <Card
          title="选中需要冲洗的区域"
          aside={<LinkStatus stage={link.stage} onConnect={link.connect} />}
          className={styles.panel}
        >
          {link.stage === 'none' && (
            <p className={styles.unsupported}>
              此手机或浏览器不支持蓝牙，无法进行局部清洗。请换用VandrelAPP或其他手机。
            </p>
          )}
          <WashCanvas
            isTurned={wash.isTurned}
            chosen={task.chosen}
            arm={task.arm}
            onTouch={area => task.touch(area, link)}
          />
        </Card>
      </div>
      <section className={styles.foot} aria-label="开始冲洗">
        <ActionButton action="water" task={task} onPress={wash.press} />
        <ActionButton action="bubble" task={task} onPress={wash.press} />
      </section>
      <ExtendTimeDialog extension={extension} station={bay.station} />
      <AreaDialogs wash={wash} />
      <PartWashGuide isHeld={wash.isInterrupted || task.isWashing} />
    </div>
  )
}
