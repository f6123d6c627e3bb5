import { useState } from 'react'
import { ModalCard } from '@/components/dialog/ModalCard'
import { enum_micro_pay } from '@/constants/payment'
import { walletOptions } from '@/wash/payOptions'
import { SelectPayType } from '@/wash/SelectPayType'
import type { useRobotOrder } from './useRobotOrder'

export type Sheet = 'coupons' | 'rights' | 'payment' | 'bind' | 'photo' | 'info'

interface OrderSheetsProps {
  /** The open one. */
  sheet?: Sheet
  onClose: () => void
  order: ReturnType<typeof useRobotOrder>
}

/** What opens over the order screen, one at a time. */
export function OrderSheets({ sheet, onClose, order }: OrderSheetsProps) {
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  const minutes = order.wash?.washSetDefaultTime ?? ''

  /** The sheet closes first: what follows may open something of its own. */
  const closing =
    <Values extends unknown[]>(run: (...values: Values) => void) =>
    (...values: Values) => {
      onClose()
      run(...values)
    }

  return (
    <>
      <ModalCard
        showModal={sheet === 'info'}
        title="提示"
        info={`单次洗车${minutes}分钟，超出${minutes}分钟将按1元/每分钟收取工位占用费`}
        confirmFn={onClose}
        hideFn={onClose}
      />
      <SelectPayType
        show={sheet === 'payment'}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        hidePayType={onClose}
        setPayType={closing(({ type }) => {
          setPayType(type)
          order.order(type)
        })}
      />
    </>
  )
}
