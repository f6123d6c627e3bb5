/*
 * Shows the station, time, payment and savings of an order, with a button that calls the hotline.
 * Station and order may arrive separately, so each fact has its own placeholder until its source
 * is there.
 */
import { IconHeadset } from '@tabler/icons-react'
import type { MachineStation } from '@/api/machineInfo'
import type { MicroOrderDetail, WashOrderDetail } from '@/api/washOrders'
import { Facts } from '@/components/order/Facts'
import styles from '@/components/order/facts.module.css'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { useWasPaid } from '@/running/wasPaid'
import { getDateFormat } from '@/utils/dates'
import { priceText } from '@/utils/money'

/**
 * A full and a partial refund carry the same note.
 */
const refundNotes: Record<number, string | undefined> = {
  [Status.ORDER_WAIT_REFUND]: '（待退款）',
  [Status.ORDER_ALL_REFUNDED]: '（已退款）',
  [Status.ORDER_PART_REFUNDED]: '（已退款）',
}

const open = <Skeleton width={96} />

interface OrderInfoBlockProps {
  station?: MachineStation
  orderDetail?: MicroOrderDetail
  washorderDetail?: Partial<Pick<WashOrderDetail, 'orderStatus' | 'orderTitle'>>
}

export function OrderInfoBlock({ station, orderDetail, washorderDetail }: OrderInfoBlockProps) {
  const { price, payPrice, orderDetailsVO } = orderDetail ?? {}
  // A price of 30 with 25 paid saves 5 and shows 已优惠5.00元. A missing `payPrice` falls back to the
  // price, which makes 0 and hides the line, whereas a `payPrice` of 0 counts the whole price as
  // saved.
  const saved = (price ?? 0) - (payPrice ?? price ?? 0)
  const refundNote = refundNotes[washorderDetail?.orderStatus ?? 0]
  // The refund note goes in front of the amount only if the order was really paid.
  const isPaid = useWasPaid(orderDetail ?? {}, !!refundNote)
  const title = orderDetail?.orderTitle || washorderDetail?.orderTitle
  // Either order is enough to show a title. Before that the placeholder stays, so the default name
  // doesn't appear and then change.
  const isKnown = !!orderDetail || !!washorderDetail
  return (
    <Card title="订单信息">
      <Facts
        facts={{
          '服务模式:': isKnown ? title || '智能洗车' : open,
          '服务站点:': station?.name ?? open,
          '站点编码:': station?.factoryDevice.deviceNo ?? open,
          '服务时间:': orderDetail ? getDateFormat(orderDetailsVO?.createTime, 'Y-M-D H:I:S') : open,
          '已支付:': orderDetail ? `${(isPaid && refundNote) || ''}${priceText(payPrice)}元` : open,
          '优惠信息:': saved > 0 ? `已优惠${saved.toFixed(2)}元` : undefined,
        }}
      />
      <button
        type="button"
        className={styles.call}
        onClick={() => callHotLine(hotLineNumber(station?.factoryDevice.stationNum))}
      >
        <IconHeadset stroke={1.8} aria-hidden />
        联系客服
      </button>
    </Card>
  )
}
