/*
 * Shows one wash order with its place, state, picture and price. The whole upper part is a button
 * to the order. A completed order gets a foot with a button for the invoice and, as long as it has
 * no evaluation, one for evaluating it.
 */
import { IconMapPinFilled } from '@tabler/icons-react'
import type { WashOrderListItem } from '@/api/washOrders'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { amountText, isComplete, modePicture, statusText } from '@/running/receipt'
import { isCalledOff } from '@/running/washProgress'
import { useWasPaid } from '@/running/wasPaid'
import { getDateFormat } from '@/utils/dates'
import styles from './orders.module.css'
import { orderMood, washOrderAddress } from './washOrder'

/**
 * Counted in UTF-16 units, as string length does, and without the dots.
 */
const LONGEST_ADDRESS = 18

/**
 * An address of 18 stays whole; one of 19 becomes its first 18 and three dots. Null, undefined and
 * an empty string pass through, and React shows nothing for them.
 */
const shorten = (address?: string | null) =>
  address && address.length > LONGEST_ADDRESS ? `${address.slice(0, LONGEST_ADDRESS)}...` : address

export function WashOrderCard({ order }: { order: WashOrderListItem }) {
  // Used twice: the card and the evaluate button lead to the same address, which washOrderAddress
  // derives from the order.
  const open = () => navigateTo(washOrderAddress(order))
  // A hook, so it must run on each render, whatever the state of the order. Its answer goes into
  // the status text.
  const isPaid = useWasPaid(order, isCalledOff(order))
  // The foot stands outside the large button because buttons can't be nested.
  return (
    <article className={styles.card}>
      <button type="button" className={styles.open} onClick={open}>
        <span className={styles.head}>
          <IconMapPinFilled aria-hidden />
          <span className={styles.place}>
            <b>{order.factoryName}</b>
            <small>{shorten(order.factoryAddress)}</small>
          </span>
          <span className={styles.state}>
            <b className={styles[orderMood(order)]}>{statusText(order, isPaid)}</b>
            <small>{getDateFormat(order.createDate, 'Y/M/D')}</small>
          </span>
        </span>
        <span className={styles.what}>
          <AppImage src={modePicture(order, order.goodsSkuIds)} />
          <span className={styles.place}>
            <b>{order.orderTitle}</b>
            <small>{order.carNo}</small>
          </span>
          <b className={styles.price}>¥{amountText(order.payPrice)}</b>
        </span>
      </button>
      {isComplete(order) && (
        <div className={styles.foot}>
          <button type="button" onClick={() => navigateTo(pages.care.invoice())}>
            去开票
          </button>
          {!order.evaluationVO && (
            <button type="button" className={styles.main} onClick={open}>
              去评价
            </button>
          )}
        </div>
      )}
    </article>
  )
}
