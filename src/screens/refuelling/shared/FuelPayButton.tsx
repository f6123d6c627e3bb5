/*
 * Starts the payment of the given fuel order through BuyButton, which also receives the whole
 * payment object that useRefuelPayment returns.
 */
import type { IRefuelOrder } from '@/api/refuelling'
import { BuyButton } from '@/buying/payment/BuyButton'
import type { RefuelPayment } from './useRefuelPayment'

interface FuelPayButtonProps {
  payment: RefuelPayment
  order: IRefuelOrder
}

export const FuelPayButton = ({ payment, order }: FuelPayButtonProps) => (
  <BuyButton purchase={payment} onClick={() => payment.pay(order)}>
    去支付
  </BuyButton>
)
