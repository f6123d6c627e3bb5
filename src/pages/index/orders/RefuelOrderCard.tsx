import { useState } from 'react'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { navigateTo, pageAddress } from '@/platform/navigation'
import { transFenToYuan } from '@/utils/money'
import styles from './orders.module.css'

const REFUELLING = '2'

/** Its present state decides where an order is seen, not the one that the list knew. */
async function open({ id, stationId }: IRefuelOrder) {
  const now = await getOrderInfoApi({ id }).catch(() => undefined)
  const isRunning = String(now?.data?.oilStatus) === REFUELLING
  navigateTo(
    isRunning
      ? pageAddress('/subPackageHalvo/pages/hvRefuel/hvRefuel', { orderId: id, stationId })
      : pageAddress('/subPackageHalvo/pages/hvOrderDetail/hvOrderDetail', { orderId: id }),
  )
}

interface RefuelOrderCardProps {
  order: IRefuelOrder
  /** What became of it, in words. */
  state: string
}

export function RefuelOrderCard({ order, state }: RefuelOrderCardProps) {
  const [opening, setOpening] = useState(false)
  const { oilProductNum, oilActualAmount, storeName, serviceStartTime } = order
  const tap = () => {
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
