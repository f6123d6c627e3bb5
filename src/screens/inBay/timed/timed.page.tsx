/*
 * Shows a wash that is paid by time: the time left, and how to take and return the tools. The page
 * only draws; useTimedWash reads the order again and again and also leads the driver away at the
 * end, so nothing here navigates.
 */
import { IconCircleCheckFilled, IconPhone } from '@tabler/icons-react'
import { wasRefused } from '@/api/answer'
import { Card } from '@/components/parts/Card'
import { callHotLine } from '@/models/contact'
import { usePageParams } from '@/platform/page'
import { formatCountDown } from '@/utils/format'
import { BayScreen, TimeLeft } from '../shared/BayScreen'
import picture from '../shared/timedBay.svg'
import { UnknownOrder } from '../shared/UnknownOrder'
import chooseTool from './chooseTool.svg'
import returnTool from './returnTool.svg'
import styles from './timed.module.css'
import { useTimedWash } from './useTimedWash'

/**
 * The texts also serve as React keys below, so no two steps may have the same one.
 */
const steps = [
  { picture: chooseTool, text: '在设备上选择功能，再取下对应的工具' },
  { picture: returnTool, text: '用完放回原位，按设备上的“结束”可提前结束' },
]

export default function WashA0ServePage() {
  const { orderId = '' } = usePageParams()
  const { order, time } = useTimedWash(orderId)
  // Only a refusal with no order read so far replaces the whole screen. If a later reading fails,
  // the order already there stays visible and is marked as stale.
  if (!order.data && wasRefused(order.reason)) return <UnknownOrder failure={order.reason} />
  // Everything here has to work before the first answers arrive: the title falls back to a general
  // one, and the time reads '--:--' as long as `secondsLeft` is undefined. A real 0 is formatted
  // like other times, which is why the check is for undefined and not for a falsy value.
  return (
    <BayScreen
      title={order.data?.factoryName ?? '自助洗车'}
      picture={picture}
      isStale={!!order.failure}
      foot={
        <button type="button" className={styles.phone} aria-label="拨打客服热线" onClick={() => callHotLine()}>
          <IconPhone stroke={1.8} aria-hidden />
        </button>
      }
    >
      <TimeLeft
        label="自助洗服务可用时长"
        text={time.secondsLeft === undefined ? '--:--' : formatCountDown(time.secondsLeft)}
      />
      <Card className={styles.help}>
        <h2 className={styles.paid}>
          <IconCircleCheckFilled aria-hidden />
          支付成功
        </h2>
        {steps.map(step => (
          <figure key={step.text} className={styles.step}>
            <img src={step.picture} alt="" />
            <figcaption>{step.text}</figcaption>
          </figure>
        ))}
      </Card>
    </BayScreen>
  )
}
