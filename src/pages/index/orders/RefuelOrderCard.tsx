/*
 * Shows one refuelling order as a single large button. A tap asks for the order anew and leads to
 * the progress page while it is still refuelling, otherwise to the receipt.
 */
import { useState } from 'react'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { navigateTo } from '@/platform/navigation'
import { transFenToYuan } from '@/utils/money'
import { isRefuelling } from '@/wash/refuelling/refuelOrder'
import { refuelPages } from '@/wash/refuelling/refuelPages'
import styles from './orders.module.css'

/** Its present state decides where an order is seen, not the one that the list knew. */
async function open({ id, stationId }: IRefuelOrder) {
  // A failed request and an empty answer both become undefined, so the tap still leads somewhere,
  // as isRefuelling judges it.
  const now = await getOrderInfoApi({ id }).catch(() => undefined)
  navigateTo(isRefuelling(now?.data ?? undefined) ? refuelPages.progress(stationId, id) : refuelPages.receipt(id))
}

interface RefuelOrderCardProps {
  order: IRefuelOrder
  /** What became of it, in words. */
  state: string
}

export function RefuelOrderCard({ order, state }: RefuelOrderCardProps) {
  const [opening, setOpening] = useState(false)
  // The amount is in fen. Only null or undefined shows as dashes, so an amount of 0 is still
  // printed as money.
  const { oilProductNum, oilActualAmount, storeName, serviceStartTime } = order
  const tap = () => {
    // Disables the button until the order has been asked for, so a second tap cannot open a second
    // page.
    setOpening(true)
    open(order).finally(() => setOpening(false))
  }
  return (
    <article className={styles.card}>
      <button type="button" className={styles.refuel} aria-busy={opening} disabled={opening} onClick={tap}>
        <span className={styles.band}>
          <b>{oilProductNum}#</b>
          <span className={styles.state}>
            <small>{opening ? <span className="spinner" /> : state}</small>
            <b>￥{oilActualAmount == null ? '--' : transFenToYuan(oilActualAmount)}</b>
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
