/*
 * Confirms a timed wash. The device number from the address gives the machine, the machine gives
 * the order, and the order feeds the card, the pay bar and the sheets. The hooks stand before the
 * early returns, because React needs them in the same order on every render.
 */
import { PayBar } from '@/buying/discounts/PayBar'
import { OfflineA0View } from '@/machine/arrival/OfflineA0View'
import { usePageParams } from '@/platform/page'
import { DiscountSheets } from '../shared/DiscountSheets'
import { payButton } from '../shared/orderView'
import { useInBayMachine } from '../shared/useInBayMachine'
import { useInBaySheet } from '../shared/useInBaySheet'
import { StationCard } from './StationCard'
import { useTimeOrder } from './useTimeOrder'
import { WashCard } from './WashCard'

/** For timed and guided bays: a robot's wash is confirmed where it is ordered. */
export default function WashA0SurePage() {
  const { deviceNo = '' } = usePageParams()
  const machine = useInBayMachine(deviceNo)
  const order = useTimeOrder(deviceNo, machine)
  // The login from the card goes through `press` too, the same handler as the pay bar's button.
  const { sheet, open, close, toBind, press } = useInBaySheet(order)

  if (!deviceNo) return <OfflineA0View title="提示" subTitle="站点信息获取异常，请重新扫码！" />
  if (machine.failed) return <OfflineA0View title="提示" subTitle="数据获取异常，请重新扫码尝试" load={machine} />
  if (order.notice) return <OfflineA0View {...order.notice} />
  // `inert` blocks the cards while the order is being placed, so the discounts can't be changed
  // from there meanwhile.
  return (
    <div className="column">
      <div className="scrolls" inert={order.state.ordering}>
        <StationCard station={machine.station} />
        <WashCard order={order} onOpen={open} onLogIn={() => press('openLogin')} />
      </div>
      <PayBar button={payButton(order.state)} onPress={press} />
      <DiscountSheets sheet={sheet} onClose={close} order={order} toBind={toBind} />
    </div>
  )
}
