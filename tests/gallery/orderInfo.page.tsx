/*
 * Draws OrderInfoBlock three times for the same station: with an order paid below its price, with
 * one paid in full, and with no order.
 */
import type { MachineStation } from '@/api/machineInfo'
import type { MicroOrderDetail } from '@/api/washOrders'
import { OrderInfoBlock } from '@/screens/orders/parts/OrderInfoBlock'

/**
 * The cast is needed because only a few fields of the station are filled in.
 */
const station = { id: 101, name: '滨江江南大道站', factoryDevice: { deviceNo: '3401' } } as MachineStation
/**
 * The price of 20 and the payment of 15 leave a difference of 5; the second block overrides
 * `payPrice` with 20, so its difference is 0.
 */
const order: MicroOrderDetail = {
  orderId: 1,
  orderNo: 'XC1',
  orderTitle: '水蜡精洗',
  factoryNo: '3401',
  factoryId: 101,
  price: 20,
  payPrice: 15,
  orderDetailsVO: { content: '', createTime: 1735700000000 },
}

export default function OrderInfoPage() {
  return (
    <>
      <OrderInfoBlock station={station} orderDetail={order} washorderDetail={{ orderStatus: 4000 }} />
      <OrderInfoBlock
        station={station}
        orderDetail={{ ...order, payPrice: 20 }}
        washorderDetail={{ orderStatus: 2001 }}
      />
      <OrderInfoBlock station={station} />
    </>
  )
}
