/*
 * Gathers the chosen mode, discounts and points from the store for `priceOrder`. The selector
 * works on any state at hand; the hook gives components the same prices and follows the store.
 */
import type { RootState } from '@/models/storeTypes'
import { useSelector } from '@/models/useSelector'
import { priceOrder } from './orderPrices'

/** Prices the order that the store holds. */
export const orderPricesOf = ({ autowashModel: order, vipModel }: RootState) =>
  priceOrder({
    price: order.currentModel?.factoryPrice,
    rights: order.rights,
    rightsType: order.rightsType,
    coupon: order.currentCoupon,
    usePoint: order.usePoint,
    pointRule: order.pointPayBase,
    points: vipModel.userVipInfo.currentPoint,
  })

export const useOrderPrices = () => useSelector(orderPricesOf)
