import { useState } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { enum_micro_pay } from '@/constants/payment'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { priceText } from '@/utils/money'
import { showsMember } from '../../shared/boundRights'
import { OfflineA0View } from '../../shared/OfflineA0View'
import { CarTypeCard } from './CarTypeCard'
import { couponRow, type Loading, rightsRow } from './discountView'
import { MachineCard } from './MachineCard'
import { OrderSheets, type Sheet } from './OrderSheets'
import styles from './order.module.css'
import { payButton, totalOf } from './orderView'
import { PayBar } from './PayBar'
import { PriceCard } from './PriceCard'
import { ServiceCard } from './ServiceCard'
import { useRobotOrder } from './useRobotOrder'

interface OrderScreenProps {
  deviceNo: string
  /** Absent while it loads. */
  station?: StationOfMachine
}

const loadingOf = (
  signedIn: boolean | undefined,
  { settled, failed }: { settled: boolean; failed: boolean },
): Loading => (signedIn === false ? 'guest' : failed ? 'failed' : settled ? 'ready' : 'loading')

/** The one page on which a wash by a robot is ordered. */
export function OrderScreen({ deviceNo, station }: OrderScreenProps) {
  const order = useRobotOrder(deviceNo, station)
  const { state, goods, wash, carModes, discounts, prices } = order
  const { effeCouponsList, currentCoupon, rightsList } = useSelector(({ autowashModel }) => autowashModel)
  const [sheet, open] = useState<Sheet>()

  if (order.gates.notice) return <OfflineA0View {...order.gates.notice} />

  const isMember = showsMember(rightsList)
  const service = wash && { minutes: wash.washSetDefaultTime ?? '', price: priceText(prices.initial) }
  const coupons = loadingOf(state.signedIn, discounts.coupons)
  const rights = loadingOf(state.signedIn, discounts.rights)

  function pay() {
    if (!state.signedIn) return navigateTo('/pages/login/login')
    if (prices.due > 0) open('payment')
    else order.order(enum_micro_pay.WXPAY_APP)
  }

  return (
    <div className={styles.screen}>
      <PageHeader title={station?.name || '自助洗车'} />
      <div className={styles.body} inert={state.ordering}>
        <MachineCard plate={order.plate} isReading={!state.plateRead} onCalibrate={() => open('photo')} />
        <CarTypeCard
          modeList={carModes.data?.offered}
          modeActive={order.carMode}
          onChange={order.pickCarMode}
          retry={carModes.failed ? carModes.reload : undefined}
        />
        <ServiceCard
          service={goods.failed ? { minutes: '', price: '--' } : service}
          isMember={isMember}
          onShowInfo={() => open('info')}
          retry={goods.failed ? goods.reload : undefined}
        />
        <PriceCard
          isMember={isMember}
          total={totalOf(state)}
          coupon={couponRow(coupons, effeCouponsList.length, currentCoupon, prices.byCoupon)}
          rights={rightsRow(rights, rightsList, !!discounts.rights.data?.needsBind, prices.byRights)}
          onShowCoupon={() => open('coupons')}
          onShowRights={() => open('rights')}
        />
      </div>
      <PayBar button={payButton(state)} onClick={pay} />
      <OrderSheets sheet={sheet} onClose={() => open(undefined)} order={order} />
    </div>
  )
}
