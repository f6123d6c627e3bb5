import { useRef, useState } from 'react'
import { listOf } from '@/api/answer'
import { getMicroUnusedTicketListApi } from '@/api/couponGroups'
import { getUserFactoryRightsApi, type MachineStation, type RightsItem } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { usePage, usePageModal, usePageShown } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import { useReturn } from '@/platform/useReturn'
import { getCouponFucMicro, isUpgrade } from '../coupons/couponFit'
import { transformCouponList } from '../coupons/orderCoupons'
import { linkPartnerAccount } from '../partners'
import { memberRightToBind } from './boundRights'
import { type DiscountRules, type OrderChoices, paysAll, settleDiscounts } from './orderChoices'
import { type PaidInPoints, priceOrder } from './orderPrices'
import { changePlate, useBindPlate } from './useRightPlate'

export interface DiscountsFor extends DiscountRules {
  station?: MachineStation
  userId?: Id
  mode?: WashMode | ((coupons: OrderCoupon[]) => WashMode | undefined)
  modes?: WashMode[]
  /** Undefined until the plate has been read; empty if there is none. */
  plate?: string
  /** False while an earlier order of the driver may still hold a coupon or a right. */
  isFree: boolean
  points?: PaidInPoints
  /** For machines that take no rights and need no account at a partner. */
  onlyCoupons?: boolean
}

const MEMBER_QUESTION = '你当前是该商家会员，立即绑定车牌，享会员期间 0元洗车'

async function loadRights({ factoryDevice }: MachineStation, mode: WashMode, plate: string) {
  const wash = { deviceNo: factoryDevice.deviceNo, skuId: mode.id, count: mode.washSetDefaultTime || undefined }
  const offered = await listOf(getUserFactoryRightsApi({ ...wash, autoBrand: plate }))
  const { factoryPrice: price = Number.NaN } = mode
  return offered.map(right => ({ ...right, discountPrice: Math.min(right.discountPrice ?? 0, price) }))
}

/** The driver's choice counts as long as it fits, also after the discounts were loaded again. */
export function useOrderDiscounts({ station, userId, modes = [], plate, isFree, ...more }: DiscountsFor) {
  const { points, isReserved, lastResort, addsCoupon, onlyCoupons = false } = more
  const buyer = station && userId && isFree ? `${station.id} ${userId}` : undefined
  const [choices, choose] = useState<OrderChoices & { buyer?: string }>({})
  const chosen = choices.buyer === buyer ? choices : {}
  const askedToBind = useRef('')
  const ask = usePageModal()
  const askedToLink = useRef(false)

  const page = usePage()?.key
  const coupons = useLoad(buyer, async left => {
    const machine = station as MachineStation
    const isAway = () => left() || (page !== undefined && topPage()?.key !== page)
    const [leaves, groups] = await Promise.all([
      !onlyCoupons && !askedToLink.current && linkPartnerAccount(machine, userId, isAway),
      listOf(getMicroUnusedTicketListApi({ factoryId: machine.id })),
    ])
    if (leaves || !isAway()) askedToLink.current = true
    // never ends: the partner's coupons are loaded when the driver comes back from the partner's page
    if (leaves) await new Promise(() => undefined)
    return transformCouponList(groups, machine)
  })
  const mode = typeof more.mode === 'function' ? more.mode(coupons.data ?? []) : more.mode
  const rightsKey = !onlyCoupons && buyer && mode && plate !== undefined ? `${buyer} ${mode.id} ${plate}` : undefined
  const rights = useLoad(rightsKey, async left => {
    const offered = await loadRights(station as MachineStation, mode as WashMode, plate ?? '')
    const toBind = isReserved ? undefined : memberRightToBind(offered, plate ?? '')
    if (toBind && plate !== askedToBind.current && !left())
      ask({
        title: MEMBER_QUESTION,
        success: ({ confirm }) => confirm && changePlate(toBind),
        complete() {
          askedToBind.current = plate ?? ''
        },
      })
    return { offered, needsBind: !!toBind }
  })
  useRetry(coupons.failed, () => {
    // the driver may be paying, so a partner's page must not open now
    askedToLink.current = true
    coupons.reload()
  })
  useRetry(rights.failed, rights.reload)
  // the driver may have linked an account or bound a plate on another page
  useReturn(usePageShown(), () => {
    coupons.reload()
    rights.reload()
  })

  const offered = [...(rights.data?.offered ?? []), ...(lastResort ? [lastResort] : [])]
  const { couponsList, effectList } = getCouponFucMicro((mode && coupons.data) ?? [], mode, modes)
  const price = mode?.factoryPrice ?? Number.NaN
  const { right, coupon } = settleDiscounts({ ...more, price, offered, usable: effectList, choices: chosen })
  const prices = priceOrder({ price: mode?.factoryPrice, rights: right, coupon, ...points })
  // if a right leaves nothing to pay, the driver keeps the coupon
  const isSpent = coupon && (prices.byCoupon > 0 || isUpgrade(coupon))
  return {
    mode,
    coupons: {
      ...coupons,
      list: couponsList,
      usable: effectList,
      chosen: isSpent ? coupon : undefined,
      choose(next?: OrderCoupon) {
        // a right that the app had chosen pays again if the driver takes this coupon back
        const spared = addsCoupon && chosen.right !== null ? undefined : null
        choose({ buyer, coupon: next ?? null, right: paysAll(price, next) ? spared : chosen.right })
      },
    },
    rights: {
      ...rights,
      offered,
      needsBind: !!rights.data?.needsBind,
      chosen: right,
      /** Where right and coupon don't pay together, the app chooses the coupon anew. */
      choose: (next?: RightsItem) =>
        choose({ buyer, coupon: addsCoupon ? chosen.coupon : undefined, right: next ?? null }),
    },
    prices,
    changePlate,
    bindPlate: useBindPlate(rights.reload),
  }
}

export type OrderDiscounts = ReturnType<typeof useOrderDiscounts>
