import type { IRefuelOrder } from '@/api/refuelling'
import { BuyButton } from '@/buying/payment/BuyButton'
import type { RefuelPayment } from './useRefuelPayment'

interface FuelPayButtonProps {
  payment: RefuelPayment
  order: IRefuelOrder
}

/** Pays for an order of fuel, unless its money may be on the way. */
export const FuelPayButton = ({ payment, order }: FuelPayButtonProps) => (
  <BuyButton purchase={payment} onClick={() => payment.pay(order)}>
    去支付
  </BuyButton>
)
