import { type MouseEvent, useState } from 'react'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { useLatest, usePageShown } from '@/platform/page'
import { isRefuelling } from '@/running/refuelOrder'
import { inTime } from '@/utils/inTime'
import { priceText } from '@/utils/money'
import styles from './orders.module.css'

/** In milliseconds; the driver has tapped and is waiting. */
const LONGEST = 5000

/** The order in the list may be old. Without an answer, one that was running opens the page that can stop the robot. */
async function findAddress(listed: IRefuelOrder) {
  const answer = await inTime(getOrderInfoApi({ id: listed.id }), LONGEST).catch(() => undefined)
  const { id, stationId } = { ...listed, ...answer?.data }
  return isRefuelling(answer?.data ?? listed)
    ? pages.refuelling.progress({ orderId: id, stationId })
    : pages.refuelling.receipt({ orderId: id })
}

interface RefuelOrderCardProps {
  order: IRefuelOrder
  state: string
}

export function RefuelOrderCard({ order, state }: RefuelOrderCardProps) {
  const [opening, setOpening] = useState(false)
  const { oilProductNum, oilActualAmount, storeName, serviceStartTime } = order
  const shown = usePageShown()
  const isPageShown = useLatest(() => shown)
  async function open({ currentTarget }: MouseEvent<HTMLElement>) {
    setOpening(true)
    const address = await findAddress(order)
    setOpening(false)
    // the driver may have left this tab or page meanwhile
    if (currentTarget.offsetParent && isPageShown()) navigateTo(address)
  }
  return (
    <article className={styles.card}>
      <button type="button" className={styles.refuel} aria-busy={opening} disabled={opening} onClick={open}>
        <span className={styles.band}>
          <b>{oilProductNum}#</b>
          <span className={styles.state}>
            <small>{opening ? <span className="spinner" /> : state}</small>
            <b>￥{priceText(oilActualAmount)}</b>
          </span>
        </span>
        <span className={styles.where}>
          <b>{storeName}</b>
          <small>{serviceStartTime}</small>
        </span>
      </button>
    </article>
  )
}
