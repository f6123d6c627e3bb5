/*
 * Lays out the order page for a washing robot. useRobotOrder holds the order and its state, and
 * useInBaySheet adds which sheet is open and what a press does. The cards read from the order and
 * ask for sheets through open, while the pay bar and the login row both go through press.
 */
import { PayBar } from '@/buying/discounts/PayBar'
import { PageHeader } from '@/components/header/PageHeader'
import { OrderBanners } from '@/components/order/OrderBanners'
import type { StationOfMachine } from '@/models/machineStation'
import { payButton } from '../shared/orderView'
import { UnavailablePage } from '../shared/UnavailablePage'
import { useInBaySheet } from '../shared/useInBaySheet'
import { CarTypeCard } from './CarTypeCard'
import { MachineCard } from './MachineCard'
import { PriceCard } from './PriceCard'
import { RobotSheets } from './RobotSheets'
import { ServiceCard } from './ServiceCard'
import { useRobotOrder } from './useRobotOrder'

interface OrderScreenProps {
  deviceNo: string
  station?: StationOfMachine
  isCurrent: boolean
}

export function OrderScreen({ deviceNo, station, isCurrent }: OrderScreenProps) {
  const order = useRobotOrder(deviceNo, isCurrent, station)
  const { sheet, open, close, toBind, press } = useInBaySheet(order)
  const { state, notice, userId, plate } = order

  // Has to come after the hooks above, since React needs the same hooks on each render.
  if (notice) return <UnavailablePage {...notice} />
  // While the order is being placed the scrolling part is inert, so its choices can't change under
  // the running request; the pay bar lies outside and follows payButton.
  return (
    <div className="column">
      <PageHeader title={station?.name || '自助洗车'} />
      <div className="scrolls" inert={state.ordering}>
        <MachineCard plate={plate} isReading={order.isReadingPlate} onCalibrate={() => open('photo')} />
        <CarTypeCard order={order} />
        <ServiceCard order={order} onShowInfo={() => open('info')} />
        <PriceCard order={order} onOpen={open} onLogIn={() => press('openLogin')} />
        {userId && <OrderBanners stationId={station?.id} position="5" />}
      </div>
      <PayBar button={payButton(state)} onPress={press} />
      <RobotSheets sheet={sheet} onClose={close} order={order} toBind={toBind} />
    </div>
  )
}
