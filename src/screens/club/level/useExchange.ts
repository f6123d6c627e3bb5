/*
 * Exchanges bubbles for a product through usePointOrder, after checking that the member has enough
 * of them.
 */
import type { IPointProduct } from '@/api/mall'
import { usePointOrder } from '@/buying/pointOrder/usePointOrder'
import { reaches } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'

/**
 * onChange runs after a refusal as well as a delivery, so the caller can refresh either way.
 */
export function useExchange(onChange: () => void) {
  const bubbles = useSelector(({ vipModel }) => vipModel.userVipInfo.currentPoint)
  const { buy, busy, isPending, sheet } = usePointOrder({
    subject: 'bubbles',
    onDelivered() {
      showToast('兑换成功', { succeeded: true })
      onChange()
    },
    onRefused: onChange,
  })
  const isAffordable = ({ point }: IPointProduct) => reaches(bubbles, point)
  return {
    busy,
    isPending,
    sheet,
    isAffordable,
    exchange(product: IPointProduct) {
      // Stops before an order is made, so too few bubbles cost no request.
      if (!isAffordable(product)) return showToast('泡泡不足，请先去赚取泡泡')
      const { skuId, cash, point } = product
      buy({ goods: [{ skuId, count: 1 }], cash, point })
    },
  }
}
