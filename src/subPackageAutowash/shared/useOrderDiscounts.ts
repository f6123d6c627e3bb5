import { useRef } from 'react'
import type { MachineStation, RightsItem } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { settings } from '@/constants/settings'
import type { WashMode } from '@/models/autowashModel'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateToWeb, pageAddress } from '@/platform/navigation'
import { usePageShow } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
import { memberRightToBind } from './boundRights'
import { loadOrderCoupons, loadOrderRights } from './orderDiscounts'

interface DiscountsFor {
  station?: MachineStation
  /** Nobody for a guest. */
  userId?: Id
  wash?: WashMode
  /** Absent until it has been read; empty when there is none. */
  plate?: string
}

const MEMBER_QUESTION = '你当前是该商家会员，立即绑定车牌，享会员期间 0元洗车'

/** Opens the operator's page where a right gets another plate. */
function changePlate({ changeTimes, carNo = '', userEquitiesId }: RightsItem) {
  if (changeTimes === 0) return showToast('换绑次数已达上限')
  if (changeTimes === undefined) return
  navigateToWeb(pageAddress(`${settings.webOrigin}/mycenter/autoNo/cars.html`, { autoNo: carNo, userEquitiesId }))
}

/** Coupons and rights for the order of a signed-in driver, loaded anew for another car, driver or wash. */
export function useOrderDiscounts({ station, userId, wash, plate }: DiscountsFor) {
  const key = station && userId && wash ? `${station.id} ${userId} ${wash.id}` : undefined
  const askedFor = useRef('')

  const coupons = useLoad(key, left => loadOrderCoupons(station as MachineStation, wash as WashMode, left))
  const rights = useLoad(key && plate !== undefined ? `${key} ${plate}` : undefined, async left => {
    const { deviceNo } = (station as MachineStation).factoryDevice
    const offered = await loadOrderRights({ deviceNo, mode: wash as WashMode, plate: plate ?? '' }, left)
    const toBind = memberRightToBind(offered, plate ?? '')
    if (toBind && plate !== askedFor.current && !left()) {
      askedFor.current = plate ?? ''
      showModal({ title: MEMBER_QUESTION, success: ({ confirm }) => confirm && changePlate(toBind) })
    }
    return { needsBind: !!toBind }
  })
  // the driver may have bound a plate on another page
  usePageShow(rights.reload)

  return { coupons, rights, changePlate }
}
