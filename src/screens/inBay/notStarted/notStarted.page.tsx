/*
 * Shows a start that failed and gives the driver 60 seconds to restart the machine. A poll reads
 * the order every 3 seconds and opens the wash page as soon as the order is being served;
 * otherwise it stores the status. failureView turns status, time left and the restart flag into
 * title, text and the action of the one button.
 */
import { useState } from 'react'
import { codeOf, dataOf, failureText, succeeded, wasRefused } from '@/api/answer'
import { getWashorderDetailAPI, restartWashorderAPI } from '@/api/washOrders'
import { StateView } from '@/components/parts/StateView'
import { enum_micro_order_status } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import picture from '@/machine/order/startFail.svg'
import { gotoHomePage } from '@/models/homePage'
import { redirectTo, reLaunch } from '@/platform/navigation'
import { usePageModal, usePageParams } from '@/platform/page'
import { useCountdown, usePoll } from '@/platform/timing'
import { inBayServiceAddress } from '@/running/inBay'
import { wasPaid } from '@/running/wasPaid'
import { failureView, waitsForStart } from './failureView'

const WINDOW = 60_000
const EVERY = 3000
/** The service's code for a machine that is starting already. */
const UNDER_WAY = '400'

export default function WashA0ErrorPage() {
  const { orderId = '', deviceNo = '' } = usePageParams()
  // Fixed on the first render, so later renders don't push the deadline back.
  const [end] = useState(() => Date.now() + WINDOW)
  const left = useCountdown(end)
  const [asked, setAsked] = useState(false)
  // the machine may start all the same, and its page has the stop button
  const tell = usePageModal()
  const [status, setStatus] = useState<number | null>()
  // Taken as paid until the answer is in.
  const { data: isPaid = true } = useLoad(orderId || undefined, () => wasPaid(orderId))
  const { title, line, action } = failureView({ left, asked, status, isPaid })

  usePoll(
    async gone => {
      // Only a refusal becomes null, meaning no such order. Other failures are thrown on, so a
      // lost connection leaves the status as it was.
      const order = await dataOf(getWashorderDetailAPI({ orderId })).catch(failure => {
        if (wasRefused(failure)) return null
        throw failure
      })
      // The page may have closed during the request, and a late answer mustn't navigate or set
      // state.
      if (gone()) return
      // A refusal doesn't overwrite a status that was read before: 2000 stays 2000, and only
      // undefined turns into null.
      if (!order) return setStatus(known => known ?? null)
      // the machine may also start late without a restart
      const service = inBayServiceAddress(order, deviceNo)
      if (order.orderStatus === enum_micro_order_status.ORDER_SERVING && service) reLaunch(service)
      else setStatus(order.orderStatus)
    },
    // a service with a fault may also refuse an order that it knows, so the app asks again for a while
    waitsForStart(status) || (status === null && left > 0) ? EVERY : null,
  )

  // The flag is set before the request, which disables the button against a second press. It stays
  // set after success, while the poll waits for the machine, and is cleared on a refusal so the
  // driver can try again. A start already under way counts as success.
  async function restart() {
    setAsked(true)
    const refusal = await restartWashorderAPI({ orderId }).then(
      answer => (succeeded(answer) || codeOf(answer) === UNDER_WAY ? undefined : failureText(answer)),
      failureText,
    )
    if (!refusal) return
    setAsked(false)
    tell({ content: refusal, showCancel: false })
  }

  const goBack = () => (deviceNo ? redirectTo(pages.inBay.order({ deviceNo })) : gotoHomePage())
  return (
    <StateView
      cause="notFound"
      picture={status === null ? undefined : picture}
      title={title}
      detail={line}
      action={{
        text: action === 'back' ? '返回' : `重新启动（${left}s）`,
        run: action === 'back' ? goBack : restart,
        disabled: action === 'wait',
      }}
    />
  )
}
