/*
 * Finds the monthly card for the driver's level and runs its purchase. The data arrives in a
 * chain: the cards are loaded for the user id, the level's skuId picks the product among them, and
 * the product's code loads the coupons inside it. The purchase itself is left to usePointOrder,
 * which reports back here: a delivery refreshes the member and opens the success message, a
 * refusal loads the cards again.
 */
import { useState } from 'react'
import { listOf } from '@/api/answer'
import { getProductPackageMicro, getVipProductList } from '@/api/mall'
import { sameId } from '@/api/records'
import { usePointOrder } from '@/buying/pointOrder/usePointOrder'
import { enum_shelf } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useMemberLevel } from '@/models/memberLevel'
import { updateCouponCountModel, updateUserVipModels } from '@/models/memberRefresh'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'

async function loadCards() {
  const dispatch = getDispatch()
  const [member, levels, cards] = await Promise.all([
    dispatch({ type: 'vipModel/getUserVipInfo' }),
    dispatch({ type: 'vipModel/getVipInfoList' }),
    listOf(getVipProductList({ platformType: enum_shelf.monthlyCards })),
  ])
  // The two dispatches are awaited for their success alone, as their results go no further.
  // Without either of them the load fails, even if the cards have arrived.
  if (!member || !levels) throw new Error('no member')
  return cards
}

export function useMonthlyCard() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const cards = useLoad(userId || undefined, loadCards)
  const { level, look } = useMemberLevel()
  // Undefined until both the cards and the level are known, and also when no card has the level's
  // skuId.
  const product = cards.data?.find(({ skuId }) => sameId(skuId, level?.skuId))
  const { data: coupons = [] } = useLoad(product?.productCode, () =>
    listOf(getProductPackageMicro({ ticketPackageCode: product?.productCode ?? '' })),
  )
  // The first coupon stands for the whole card when stations are looked up.
  const [template] = coupons

  const [isBought, setBought] = useState(false)
  // buy is taken out because the hook returns its own version with the goods filled in; the rest
  // is passed on as order.
  const { buy, ...order } = usePointOrder({
    subject: 'monthly card',
    onDelivered() {
      updateUserVipModels()
      updateCouponCountModel()
      setBought(true)
    },
    onRefused: cards.reload,
  })

  return {
    cards,
    level,
    look,
    product,
    coupons,
    isBought,
    closeSuccess: () => setBought(false),
    order,
    // One card is paid wholly in cash: the level's price, with no points.
    buy: () => buy({ goods: [{ skuId: level?.skuId, count: 1 }], cash: level?.price, point: 0 }),
    openStations: () =>
      navigateTo(
        pages.stations.nearby({
          templateId: template?.templateId ?? product?.productCode ?? '',
          useType: 1,
          ticketScreenType: template?.screenType ?? '',
          coupon: true,
        }),
      ),
  }
}
