/*
 * Shows one card coupon order: its goods and price, a row for binding a plate where that is still
 * open, and the facts of the order. The page loads the order by id and reloads it when the driver
 * returns from another page. It derives no states or rights itself, but takes the texts and the
 * ids to bind from the helpers in orderView.
 */
import { dataOf } from '@/api/answer'
import { getCardCouponApi, type IProductOrderItem } from '@/api/productOrders'
import { Facts, OrderNumber } from '@/components/order/Facts'
import { NoOrder } from '@/components/order/NoOrder'
import { stateName } from '@/components/order/productOrder'
import { Card } from '@/components/parts/Card'
import { ListRow } from '@/components/parts/ListRow'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { navigateTo } from '@/platform/navigation'
import { usePageInFront, usePageParams } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { getDateFormat } from '@/utils/dates'
import { priceText } from '@/utils/money'
import styles from './order.module.css'
import { payTypeName, refundNote, rightsOf } from './orderView'

export default function CardCouponOrderPage() {
  const { id = '' } = usePageParams()
  const order = useLoad(id, () => dataOf(getCardCouponApi({ orderId: id })))
  // the driver binds the plate on another page
  useReturn(usePageInFront(), order.reload)

  // The order is tested before the state of the load, so it stays on screen whenever there is
  // data, even if the load reports a failure as well. Without data, a settled load leads to the
  // notice with a retry, and an unsettled one to the skeleton.
  if (order.data) return <OrderDetail order={order.data} />
  return order.settled ? <NoOrder failure={order.failure} retry={order.reload} /> : <OrderSkeleton />
}

function OrderDetail({ order }: { order: IProductOrderItem }) {
  // The same paid amount serves as the price of the goods, the subtotal and the total.
  const price = `¥${priceText(order.payPrice)}`
  // An empty toBind hides the binding row. Otherwise it holds the ids of the order's rights joined
  // by commas, such as "1,2", and goes to the page of the right as a single rightId.
  const { holders, toBind } = rightsOf(order)
  return (
    <>
      <Card title={stateName(order.orderStatus)}>
        <div className={styles.goods}>
          <AppImage src={order.productPic} />
          <div>
            <h3>{order.productName}</h3>
            {order.productDetails.map(({ productName, productNum }) => (
              <p key={productName}>
                {productName} ×{productNum}
              </p>
            ))}
          </div>
          <span>{price}</span>
        </div>
        <p className={styles.line}>
          产品小计<span>{price}</span>
        </p>
        <p className={styles.total}>总计: {price}</p>
      </Card>
      {toBind && (
        <div className={styles.bind}>
          <ListRow label="绑定车牌" value="去绑定" onClick={() => navigateTo(pages.club.right({ rightId: toBind }))} />
        </div>
      )}
      <Card>
        <Facts
          facts={{
            下单时间: getDateFormat(order.createTime, 'Y/M/D H:I:S'),
            订单号码: <OrderNumber number={order.id} />,
            绑定车辆: holders || undefined,
            订单状态: stateName(order.orderStatus),
            退款: refundNote(order),
            支付方式: payTypeName(order.payType),
          }}
        />
      </Card>
    </>
  )
}

/**
 * Shown until the load has settled, in a card like those of the loaded order.
 */
const OrderSkeleton = () => (
  <Card className={styles.loading}>
    <Skeleton width={48} />
    <Skeleton width={300} height={52} />
    <Skeleton width={300} />
    <Skeleton width={300} />
    <Skeleton width={180} height={15} />
    <Skeleton width={180} height={15} />
  </Card>
)
