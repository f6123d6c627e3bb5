/*
 * Shows one bay order with its state, facts and rating, and buttons for calling support and going
 * home. The order and the wording of its state are read separately, and only the order holds up
 * the page. Unless the order was stopped, a section on the rating follows: a link to the rating
 * page while a rating is due, the saved rating otherwise.
 */
import { IconCircleCheckFilled, IconCircleMinusFilled } from '@tabler/icons-react'
import type { IBayOrder } from '@/api/bayOrders'
import { getSysDictItemMap } from '@/api/operations'
import { Facts } from '@/components/order/Facts'
import { NoOrder } from '@/components/order/NoOrder'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { ListRow } from '@/components/parts/ListRow'
import { BayOrderState } from '@/constants/bays'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { enum_tab_type } from '@/constants/tabs'
import { useLoad } from '@/loading/useLoad'
import { callHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { isToRate } from '../shared/bayCodes'
import { nameOfBay } from '../shared/useBayStation'
import { useFinishedOrder } from '../shared/useFinishedOrder'
import { BayRating } from './BayRating'
import styles from './order.module.css'
import { amountsText, usedTime } from './orderView'

const goHome = () => gotoHomePage(enum_tab_type.main)

const timeText = (moment?: number) => getDateFormat(moment, 'Y-M-D H:I:S')

/**
 * The keys are the labels of the facts. usedTime and amountsText give an empty text when there is
 * nothing to tell, and `|| undefined` turns that into a missing value, so an order without a
 * refund passes no refund text to Facts.
 */
const factsOf = (order: IBayOrder) => ({
  服务模式: '自助洗车',
  服务站点: nameOfBay(order),
  服务开始: timeText(order.serviceStartTime),
  服务结束: timeText(order.serviceEndTime),
  服务用时: usedTime(order) || undefined,
  已支付: amountsText(order.orderDetailQueryList, 'washCarPrice') || undefined,
  已退款: amountsText(order.orderDetailQueryList, 'refundAmount') || undefined,
})

export default function KestroOrderDetailPage() {
  const { orderId = '' } = usePageParams()
  const { order, failed, failure, reload } = useFinishedOrder(orderId)
  // If this reading fails or is slow, the heading stays empty while the rest of the page is shown.
  const states = useLoad('states', () => getSysDictItemMap({ subSystemCode: 'ks', entryCode: 'wash_order_status_vo' }))

  // Tested before the ring, which would otherwise keep turning after a failure or without an order
  // id. An order that is already there wins over a failure, so it stays on screen.
  if (!orderId || (!order && failed)) return <NoOrder failure={failure} retry={reload} />
  if (!order) return <div className="ring" role="progressbar" aria-label="正在读取订单" />

  const state = order.washOrderStatusVo
  // Any state but stopped gets the check mark, a missing state included.
  const StateIcon = state === BayOrderState.stopped ? IconCircleMinusFilled : IconCircleCheckFilled
  // The choice between link and saved rating uses isToRate, the same test as the rating page, so
  // the two pages agree on whether an order can still be rated.
  return (
    <div className="column">
      <div className="scrolls">
        <header className={`${styles.state} ${state === BayOrderState.stopped ? styles.stopped : ''}`}>
          <StateIcon aria-hidden />
          <h2>{states.data?.[state ?? '']}</h2>
        </header>
        <Card title="订单信息">
          <Facts facts={factsOf(order)} />
        </Card>
        {state !== BayOrderState.stopped &&
          (isToRate(order) ? (
            <Card className={styles.toRate}>
              <ListRow
                label="服务评价"
                value={<b>待评价</b>}
                onClick={() => navigateTo(pages.rentedBay.rating({ orderId }))}
              />
            </Card>
          ) : (
            <BayRating rating={order.ksOrderEvaluation} />
          ))}
      </div>
      <FootBar>
        <Button look="quiet" onClick={() => callHotLine(settings.bayPhone)}>
          联系客服
        </Button>
        <Button onClick={goHome}>返回首页</Button>
      </FootBar>
    </div>
  )
}
