/*
 * Shows the facts of one fuel order on a card, with codes for the cover mode and the way of
 * payment turned into names from two system dictionaries.
 */
import { getSysDictItemMap } from '@/api/operations'
import type { IRefuelOrder } from '@/api/refuelling'
import { Facts } from '@/components/order/Facts'
import { OilType } from '@/constants/refuelling'
import { useLoad } from '@/loading/useLoad'
import { isUnpaid } from '@/running/refuelOrder'
import { priceText } from '@/utils/money'
import styles from './refuelDetailCard.module.css'

/**
 * The entry code is also the load key, so the two dictionaries load separately. The empty object
 * stands in until data arrives, so lookups by code never hit undefined.
 */
const useNames = (entryCode: string) =>
  useLoad(entryCode, () => getSysDictItemMap({ subSystemCode: 'hv', entryCode })).data ?? {}

export function RefuelDetailCard({ order }: { order: IRefuelOrder }) {
  const covers = useNames('cover_mode')
  const pays = useNames('oil_pay_type')
  // Compared with undefined below, so an amount of 0 is still shown. For an order to fill the tank
  // (OilType.full) the ordered amount is left undefined.
  const paid = order.oilActualAmount
  return (
    <article className={styles.card}>
      <h2>订单详情</h2>
      {paid !== undefined && (
        <p className={styles.paid}>
          <b>
            <small>¥</small> {priceText(paid)}
          </b>
          {isUnpaid(order) ? '应付金额' : '实付金额'}
        </p>
      )}
      <Facts
        facts={{
          油品号: order.oilProductNum && `${order.oilProductNum}#`,
          油枪号: order.oilGunNum && `${order.oilGunNum}号`,
          开盖模式: covers[order.coverMode ?? ''] ?? '',
        }}
      />
      <Facts
        facts={{
          下单金额: order.oilType === OilType.full ? undefined : `¥ ${priceText(order.oilAmount)}`,
          支付方式: pays[order.oilPayType ?? ''] ?? '',
        }}
      />
      <Facts
        facts={{
          服务车辆: order.plateNumber || undefined,
          服务站点: order.storeName,
          服务时间: order.serviceStartTime,
        }}
      />
    </article>
  )
}
