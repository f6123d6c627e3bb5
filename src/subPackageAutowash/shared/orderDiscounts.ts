import { dataOf } from '@/api/answer'
import { getMicroUnusedTicketListApi } from '@/api/coupons'
import { getUserFactoryRightsApi, type MachineStation, type RightsItem } from '@/api/machineInfo'
import type { WashMode } from '@/models/autowashModel'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getDispatch, getState } from '@/models/storeFactory'
import { getCouponFucMicro } from '@/wash/couponFit'
import { getMicroTargetCoupon } from '@/wash/defaultCoupon'
import { transformCouponList } from '@/wash/orderCoupons'

const APP = 1

/** Gives the order its best coupon. A right takes the coupon's place. */
function chooseDefaultCoupon() {
  const { currentModel, effeCouponsList, rights } = getState().autowashModel
  const price = Number(currentModel?.factoryPrice)
  const currentCoupon = rights?.payType || !price ? undefined : getMicroTargetCoupon(price, effeCouponsList)
  getDispatch()({ type: 'autowashModel/updateCurrentCoupon', payload: { currentCoupon } })
}

export const chooseCoupon = (currentCoupon?: OrderCoupon) =>
  getDispatch()({ type: 'autowashModel/updateCurrentCoupon', payload: { currentCoupon } })

export function chooseRight(chosen?: RightsItem) {
  // the order names a right by its pay type; without one it would lower the price and pay nothing
  const rights = chosen?.payType ? chosen : undefined
  getDispatch()({ type: 'autowashModel/updateRights', payload: { rights } })
  chooseDefaultCoupon()
}

function offerCoupons(coupons: OrderCoupon[], mode: WashMode) {
  const dispatch = getDispatch()
  const { couponsList, effectList } = getCouponFucMicro(coupons, mode, getState().autowashModel.modelState)
  dispatch({ type: 'autowashModel/updateCouponsList', payload: { couponsList } })
  dispatch({ type: 'autowashModel/updateEffeCouponsList', payload: { effeCouponsList: effectList } })
  chooseDefaultCoupon()
}

/** Loads the driver's coupons for the station and chooses one for the wash mode. */
export async function loadOrderCoupons(station: MachineStation, mode: WashMode, left: () => boolean) {
  const groups = await dataOf(getMicroUnusedTicketListApi({ factoryId: station.id, platformType: APP }))
  if (!left()) offerCoupons(transformCouponList(groups ?? [], station), mode)
}

function offerRights(rightsList: RightsItem[]) {
  getDispatch()({ type: 'autowashModel/updateRightsList', payload: { rightsList } })
  chooseRight(rightsList.find(({ isUseful }) => isUseful))
}

interface RightsFor {
  deviceNo: string
  mode: WashMode
  /** Empty when no plate was read. */
  plate: string
}

/** Loads what the driver's memberships give for the wash and this plate, and chooses the first that can be used. */
export async function loadOrderRights({ deviceNo, mode, plate }: RightsFor, left: () => boolean) {
  const query = { deviceNo, skuId: mode.id, count: Number(mode.washSetDefaultTime), autoBrand: plate }
  const answered = await dataOf(getUserFactoryRightsApi(query)).catch(failure => {
    // rights of another plate must not lower the price
    if (!left()) offerRights([])
    throw failure
  })
  const price = Number(mode.factoryPrice)
  const offered = (answered ?? []).map(right => ({ ...right, discountPrice: Math.min(right.discountPrice, price) }))
  if (!left()) offerRights(offered)
  return offered
}
