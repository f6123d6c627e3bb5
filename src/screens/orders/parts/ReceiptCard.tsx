/*
 * Draws the receipt of an order: the station, the wash mode with its price, the discounts and the
 * total. The caller works out price and discounts, and this card decides how they appear. Whatever
 * is passed as children follows the total.
 */
import { IconChevronRight } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import type { OrderBaseInfo } from '@/api/washOrders'
import styles from '@/components/order/receipt.module.css'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { amountText, type ModePrice, modePicture } from '@/running/receipt'

const NAME_LENGTH = 12

/**
 * A name of 12 characters stays whole; one of 15 is cut to its first 12 with three dots.
 */
const shorten = (name: string) => (name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name)

interface ReceiptCardProps {
  order: OrderBaseInfo
  /**
   * Left out while the price is not known yet, which draws a placeholder in its place.
   */
  price?: ModePrice
  /**
   * The keys are the labels on the receipt. The values are positive, as the minus sign is added
   * here.
   */
  discounts: Record<string, number>
  showsAmounts: boolean
  children?: ReactNode
}

export function ReceiptCard({ order, price, discounts, showsAmounts, children }: ReceiptCardProps) {
  // With `showsAmounts` off, each sum becomes two dashes, and the mode gets '¥--' even if its
  // price is still unknown, so no placeholder is left waiting.
  const amount = (value: number | string) => (showsAmounts ? value : '--')
  // A discount of 0 gets no line, so callers can pass all kinds without checking.
  const lowered = Object.entries(discounts).filter(([, value]) => value !== 0)
  return (
    <Card aria-label="费用明细">
      <Station order={order} />
      <Mode order={order} price={showsAmounts ? price : { price: '¥--' }} />
      <dl className={styles.lines}>
        <div>
          <dt>产品小计</dt>
          <dd>￥{amount(amountText(order.price))}</dd>
        </div>
        {lowered.map(([name, value]) => (
          <div key={name}>
            <dt>{name}</dt>
            <dd className={styles.discount}>-￥{amount(value)}</dd>
          </div>
        ))}
      </dl>
      <p className={styles.total}>
        总计：<b>¥{amount(amountText(order.payPrice))}</b>
      </p>
      {children}
    </Card>
  )
}

/**
 * The whole heading is a button that leads to the page of the station.
 */
const Station = ({ order: { factoryId, factoryName, factoryAddress } }: Pick<ReceiptCardProps, 'order'>) => (
  <button type="button" className={styles.station} onClick={() => navigateTo(pages.stations.station({ factoryId }))}>
    <h2>
      {shorten(factoryName || '--')}
      <IconChevronRight aria-hidden />
    </h2>
    <span>{factoryAddress}</span>
  </button>
)

/**
 * The extra minutes appear only if the order was renewed and their number isn't 0. `price.more`
 * adds a second price below the first.
 */
const Mode = ({ order, price }: Pick<ReceiptCardProps, 'order' | 'price'>) => (
  <div className={styles.mode}>
    <AppImage src={modePicture(order)} />
    <div>
      <h3>{order.orderTitle || '智能洗车'}</h3>
      {order.orderRenewal && order.orderRenewalTime ? <p>延时{order.orderRenewalTime}分钟</p> : null}
    </div>
    <div className={styles.price}>
      {price ? price.price : <Skeleton width={48} />}
      {price?.more && <p>{price.more}</p>}
    </div>
  </div>
)
