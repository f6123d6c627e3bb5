/*
 * Shows one coupon or card order as a single large button that opens its details. It keeps no
 * state: everything comes from the order, and the formatting is left to shared helpers.
 */
import { IconTicket } from '@tabler/icons-react'
import type { IProductOrderItem } from '@/api/productOrders'
import { troubleOf } from '@/components/order/productOrder'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { amountText } from '@/running/receipt'
import { getDateFormat } from '@/utils/dates'
import styles from './orders.module.css'

/**
 * The time is shown to the second, while the wash card shows only the day. The small text under
 * the price is what troubleOf makes of the order's status.
 */
export const ProductOrderCard = ({
  order: { id, orderStatus, productName, createTime, payPrice },
}: {
  order: IProductOrderItem
}) => (
  <article className={styles.card}>
    <button
      type="button"
      className={`${styles.open} ${styles.product}`}
      onClick={() => navigateTo(pages.mall.order({ id }))}
    >
      <IconTicket stroke={1.6} aria-hidden />
      <span className={styles.place}>
        <b>{productName}</b>
        <small>{getDateFormat(createTime, 'Y/M/D H:I:S')}</small>
      </span>
      <span className={styles.state}>
        <b className={styles.price}>¥{amountText(payPrice)}</b>
        <small>{troubleOf(orderStatus)}</small>
      </span>
    </button>
  </article>
)
