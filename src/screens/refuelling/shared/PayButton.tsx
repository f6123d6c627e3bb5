import type { IRefuelOrder } from '@/api/refuelling'
import { Button } from '@/components/parts/Button'
import type { RefuelPayment } from './useRefuelPayment'

interface PayButtonProps {
  payment: RefuelPayment
  order: IRefuelOrder
}

/** Pays for an order of fuel, unless its money may be on the way. */
export const PayButton = ({ payment, order }: PayButtonProps) => (
  <Button busy={payment.busy} disabled={payment.isPending} onClick={() => payment.pay(order)}>
    {payment.isPending ? '支付确认中' : '去支付'}
  </Button>
)
