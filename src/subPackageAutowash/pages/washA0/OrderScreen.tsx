/*
 * Joins the state of a robot order to the cards, the pay bar and the sheets that draw it. Goods,
 * car modes and prices come from useRobotOrder, while the coupons and rights on show are read from
 * the autowashModel store. Taps come back here: they go to the order, to the login page, or set
 * the one sheet that is open.
 */
import { useState } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { enum_micro_pay } from '@/constants/payment'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { showsMember } from '../../shared/boundRights'
import { OfflineA0View } from '../../shared/OfflineA0View'
import { CarTypeCard } from './CarTypeCard'
import { couponRow, loadingOf, rightsRow } from './discountView'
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

/** The one page on which a wash by a robot is ordered. */
export function OrderScreen({ deviceNo, station }: OrderScreenProps) {
  // Called while the station may still be absent, since hooks must run in the same order on each
  // render.
  const order = useRobotOrder(deviceNo, station)
  const { state, goods, carModes, discounts, prices, plate } = order
  const { effeCouponsList, currentCoupon, rightsList } = useSelector(({ autowashModel }) => autowashModel)
  const [sheet, open] = useState<Sheet>()

  // Stands after the hooks, because a return before one of them would change their number between
  // renders. A notice takes the place of the whole page, sheets included.
  if (order.gates.notice) return <OfflineA0View {...order.gates.notice} />

  const isMember = showsMember(rightsList)
  const loading = {
    coupons: loadingOf(state.signedIn, discounts.coupons),
    rights: loadingOf(state.signedIn, discounts.rights),
  }
  const button = payButton(state)
  // The keys are the names that button.action can hold; the pay bar's click looks its handler up
  // here.
  const actions = {
    logInAgain: order.login.reload,
    openLogin: () => navigateTo('/pages/login/login'),
    // With something due, the driver picks a wallet first. When discounts bring the price to 0
    // there is nothing to pick, so the order goes out at once with WXPAY_APP as its pay type.
    pay() {
      if (prices.due > 0) open('payment')
      else order.order(enum_micro_pay.WXPAY_APP)
    },
  }
  /** Rows about the driver's discounts lead a guest to the login, and load again what has failed. */
  const openDiscount = (name: 'coupons' | 'rights') => {
    // Compares with false on purpose: signedIn is undefined until the login has ended, and such a
    // driver isn't sent to the login page.
    if (state.signedIn === false) actions.openLogin()
    else if (discounts[name].failed) discounts[name].reload()
    else open(name)
  }

  // The body turns inert while an order is under way, so that car type and discounts can't change
  // beneath it. A card gets retry only after its load has failed.
  return (
    <div className={styles.screen}>
      <PageHeader title={station?.name || '自助洗车'} />
      <div className={styles.body} inert={state.ordering}>
        <MachineCard plate={plate} isReading={!state.plateRead} onCalibrate={() => open('photo')} />
        <CarTypeCard
          modeList={carModes.data?.offered}
          modeActive={order.carMode}
          onChange={order.pickCarMode}
          retry={carModes.failed ? carModes.reload : undefined}
        />
        <ServiceCard
          wash={order.wash}
          isMember={isMember}
          onShowInfo={() => open('info')}
          retry={goods.failed ? goods.reload : undefined}
        />
        <PriceCard
          isMember={isMember}
          total={totalOf(state)}
          coupon={couponRow(loading.coupons, effeCouponsList.length, currentCoupon, prices.byCoupon)}
          rights={rightsRow(loading.rights, rightsList, !!discounts.rights.data?.needsBind, prices.byRights)}
          onShowCoupon={() => openDiscount('coupons')}
          onShowRights={() => openDiscount('rights')}
        />
      </div>
      <PayBar button={button} onClick={() => button.action && actions[button.action]()} />
      <OrderSheets sheet={sheet} onClose={() => open(undefined)} order={order} />
    </div>
  )
}
