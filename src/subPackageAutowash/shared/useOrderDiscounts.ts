import { useRef } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { featchMemberBindNo, type MachineStation, type RightsItem } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { settings } from '@/constants/settings'
import type { WashMode } from '@/models/autowashModel'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateToWeb, pageAddress } from '@/platform/navigation'
import { usePageShow } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
import { linkPartnerAccount } from '@/wash/partners'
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
  const askedToBind = useRef('')
  const askedToLink = useRef(false)

  const coupons = useLoad(key, async left => {
    const machine = station as MachineStation
    const [leaves] = await Promise.all([
      !askedToLink.current && linkPartnerAccount(machine, userId),
      loadOrderCoupons(machine, wash as WashMode, left),
    ])
    askedToLink.current = true
    // a partner's coupons are there only when the driver comes back
    if (leaves) await new Promise(() => undefined)
  })
  const rights = useLoad(key && plate !== undefined ? `${key} ${plate}` : undefined, async left => {
    const { deviceNo } = (station as MachineStation).factoryDevice
    const offered = await loadOrderRights({ deviceNo, mode: wash as WashMode, plate: plate ?? '' }, left)
    const toBind = memberRightToBind(offered, plate ?? '')
    if (toBind && plate !== askedToBind.current && !left()) {
      askedToBind.current = plate ?? ''
      showModal({ title: MEMBER_QUESTION, success: ({ confirm }) => confirm && changePlate(toBind) })
    }
    return { needsBind: !!toBind }
  })
  // the driver may have linked an account or bound a plate on another page
  usePageShow(() => {
    coupons.reload()
    rights.reload()
  })

  /** Gives a right its plate. Completes with whether it has it now. */
  async function bindPlate({ userEquitiesId = '' }: RightsItem, carNo: string) {
    const failure = await dataOf(featchMemberBindNo({ userEquitiesId, carNo })).then(() => undefined, failureText)
    showToast(failure ?? '绑定成功')
    if (!failure) rights.reload()
    return !failure
  }

  return { coupons, rights, changePlate, bindPlate }
}
