import { IconHeadset } from '@tabler/icons-react'
import type { MachineStation } from '@/api/machineInfo'
import type { MicroOrderDetail, WashOrderDetail } from '@/api/washOrders'
import { Facts } from '@/components/order/Facts'
import styles from '@/components/order/facts.module.css'
import { Card } from '@/components/parts/Card'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { amountOf } from '@/running/receipt'
import { getDateFormat } from '@/utils/dates'

const refundNotes: Record<number, string | undefined> = {
  [Status.ORDER_WAIT_REFUND]: '（待退款）',
  [Status.ORDER_ALL_REFUNDED]: '（已退款）',
  [Status.ORDER_PART_REFUNDED]: '（已退款）',
}

interface OrderInfoBlockProps {
  station?: MachineStation
  orderDetail?: MicroOrderDetail
  washorderDetail?: Pick<WashOrderDetail, 'orderStatus'>
}

/** The facts of a wash order, and the line to customer service. */
export function OrderInfoBlock({ station, orderDetail, washorderDetail }: OrderInfoBlockProps) {
  const saved = amountOf(orderDetail?.price) - amountOf(orderDetail?.payPrice)
  const refundNote = refundNotes[washorderDetail?.orderStatus ?? 0] ?? ''
  return (
    <Card title="订单信息">
      <Facts
        facts={{
          '服务模式:': orderDetail?.orderTitle || '智能洗车',
          '服务站点:': station?.name ?? '',
          '站点编码:': station?.factoryDevice.deviceNo ?? '',
          '服务时间:': getDateFormat(orderDetail?.orderDetailsVO?.createTime, 'Y-M-D H:I:S'),
          '已支付:': station?.id ? `${refundNote}${orderDetail?.payPrice ?? 0}元` : undefined,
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
