/*
 * Recognizes stations that sell only in another client and tells the driver, both on arrival and
 * when `usePayChain` stops a payment.
 */
import { useEffect } from 'react'
import { enum_third_pay_type } from '@/constants/payment'
import type { StationOfMachine } from '@/models/machineStation'
import { showModal } from '@/platform/dialogs'

export const sellsInAlipayOnly = ({ thirdPay }: Pick<StationOfMachine, 'thirdPay'>) =>
  !!thirdPay?.includes(enum_third_pay_type.THIRD_PAY_F6)

export const tellAlipayOnly = () => showModal('当前站点不支持该客户端下单，请使用支付宝客户端扫码启动')

export function useAlipayNotice(station?: StationOfMachine) {
  const isOther = !!station && sellsInAlipayOnly(station)
  // Depends on the boolean, so a new station object with the same answer brings no second notice.
  useEffect(() => {
    if (isOther) tellAlipayOnly()
  }, [isOther])
}
