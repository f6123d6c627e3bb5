/*
 * Offers a parking ticket after a finished wash. The order is checked first, then the station's
 * partners are searched for the parking partner, and the button opens that partner's page.
 */
import { dataOf } from '@/api/answer'
import { getThirdList } from '@/api/partnerUsers'
import type { WashOrderDetail } from '@/api/washOrders'
import { asset } from '@/constants/files'
import { enum_micro_order_status } from '@/constants/orders'
import { useLoad } from '@/loading/useLoad'
import { navigateToWeb } from '@/platform/navigation'
import styles from './facts.module.css'

const PARKING_PARTNER = '2412250411'
const LASTS = 2 * 3_600_000

type FinishedOrder = Pick<WashOrderDetail, 'factoryId' | 'orderStatus' | 'serviceEndTime' | 'isEmergency'>

/**
 * The limit is 7,200,000 ms. A missing end counts as 0, the start of 1970, and is therefore long
 * past.
 */
export const earnsParkTicket = (order: FinishedOrder) =>
  order.orderStatus === enum_micro_order_status.ORDER_COMPLETE &&
  !order.isEmergency &&
  Date.now() - (order.serviceEndTime ?? 0) < LASTS

/**
 * Gives `undefined` when there are no partners, the parking partner isn't among them, or it has no
 * page.
 */
async function findTicketPage(order: FinishedOrder) {
  const partners = await dataOf(getThirdList({ factoryId: order.factoryId }))
  return partners?.find(({ uuid }) => uuid === PARKING_PARTNER)?.redirectUrl
}

export function ParkTicketCard({ washorderDetail }: { washorderDetail: FinishedOrder }) {
  const { data: page } = useLoad(earnsParkTicket(washorderDetail) ? washorderDetail.factoryId : undefined, () =>
    findTicketPage(washorderDetail),
  )
  // Without a page the button would lead nowhere, so the card stays hidden.
  if (!page) return null
  return (
    <div className={styles.ticket}>
      <img src={asset('/carwash/v4/activity/park_ticket.png')} alt="洗车赠停车券" />
      <button type="button" aria-label="领取停车券" onClick={() => navigateToWeb(page)} />
    </div>
  )
}
