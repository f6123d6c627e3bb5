/*
 * Shows the running amount, quantity and litre price of one refuelling, beside the fuel grade and
 * nozzle number of the order. It keeps no state: the caller passes in the newest reading.
 */
import type { IRefuelOrder, IRefuelStation, PumpReading } from '@/api/refuelling'
import { CountUp } from './CountUp'
import { litrePrice } from './pump'
import styles from './pumpBoard.module.css'

interface PumpBoardProps {
  stationId: string
  order: IRefuelOrder
  reading: PumpReading
  /**
   * Without a list, litrePrice divides the amount by the quantity: 7.5 yuan for 1 litre shows as
   * 7.50.
   */
  prices?: IRefuelStation['price']
}

/** The display of this one pump is on the other side of its nozzle. */
const isMirrored = (stationId: string, { oilGunNum }: IRefuelOrder) => stationId === '1' && oilGunNum === '14'

/**
 * A missing amount or quantity counts as 0, but an unknown price shows dashes, so that it isn't
 * taken for a price of zero.
 */
export const PumpBoard = ({ stationId, order, reading, prices }: PumpBoardProps) => (
  <div className={`${styles.board} ${isMirrored(stationId, order) ? styles.mirrored : ''}`}>
    <dl className={styles.display}>
      <div>
        <dt>金额</dt>
        <dd>
          <CountUp value={reading.realtimeAmount ?? 0} />
          <small>元</small>
        </dd>
      </div>
      <div>
        <dt>油量</dt>
        <dd>
          <CountUp value={reading.realtimeQuantity ?? 0} />
          <small>升</small>
        </dd>
      </div>
      <div className={styles.price}>
        <dt>单价</dt>
        <dd>
          {litrePrice(prices, order, reading) || '--'}
          <small>元/升</small>
        </dd>
      </div>
    </dl>
    <div className={styles.nozzle}>
      <b>{order.oilProductNum}#</b>
      {order.oilGunNum && <span>{order.oilGunNum}号枪</span>}
    </div>
  </div>
)
