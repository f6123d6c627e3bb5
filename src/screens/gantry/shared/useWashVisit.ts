/*
 * Records a driver's visit to the wash pages and tells whether the driver is frozen. Separate
 * effects log the page's parameters, save the partner's customer after a login, upload the
 * position and show the notice to a frozen driver. Failed requests are ignored, so they can't
 * disturb the wash.
 */
import { useEffect, useRef } from 'react'
import { recordUrlParamsLogApi, uploadUserLocation } from '@/api/system'
import { enum_third_uid } from '@/constants/payment'
import { enum_tab_type } from '@/constants/tabs'
import { enum_credit_rating } from '@/constants/userRecord'
import { gotoHomePage } from '@/models/homePage'
import type { StationOfMachine } from '@/models/machineStation'
import { getDispatch } from '@/models/storeFactory'
import type { Driver } from '@/models/useDriver'
import { useSelector } from '@/models/useSelector'
import type { ModalOptions } from '@/platform/dialogs'
import { usePageModal, usePageParams, usePageShown } from '@/platform/page'
import type { Coordinates } from '@/platform/position'

/** The operator's numbers for logged-in drivers and for guests. */
const SOURCE = { driver: 0, guest: -2 }

const frozen: ModalOptions = {
  title: '友情提示',
  content: '由于您的行为影响正常的洗车次序，因此Vel站信用评级下调为【冻结，禁止洗车状态】，如有疑问可联系客服申诉。',
  confirmText: '返回首页',
  complete: () => gotoHomePage(enum_tab_type.main),
}

interface VisitFor {
  driver: Driver
  /** Only set on the page where the car is parked, so that the visit is reported once. */
  station?: StationOfMachine
  position?: Coordinates
}

export function useWashVisit({ driver: { userId, isKnown }, station, position }: VisitFor) {
  const query = usePageParams()
  const { creditRating, phone } = useSelector(({ userModel }) => userModel.userInfo)
  // A guest is never frozen, whatever rating the store holds.
  const isFrozen = !!userId && creditRating === enum_credit_rating.frozen

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each driver
  useEffect(() => {
    // Without this wait, a driver whose login is still being read would be logged as a guest.
    if (!isKnown) return
    const thirdSource = userId ? SOURCE.driver : SOURCE.guest
    recordUrlParamsLogApi({ url: JSON.stringify(query), mobile: phone, thirdSource }).catch(() => undefined)
  }, [isKnown, userId])

  // before the login, a partner's page may have told which customer the driver is
  const wasGuest = useRef(false)
  useEffect(() => {
    // Only a login that follows a known guest counts; a driver who is logged in from the start has
    // nothing to save here.
    if (userId && wasGuest.current) {
      const payload = { uuid: enum_third_uid.ZAZIV_NEW_KEY, userId }
      getDispatch()({ type: 'thirdUserModel/savethirdUser', payload }).catch(() => undefined)
    }
    // Set after the check above, so that the next run sees what the driver was before.
    wasGuest.current = isKnown && !userId
  }, [isKnown, userId])

  const factoryId = station?.id
  useEffect(() => {
    // A missing position doesn't hold the upload back; latitude and longitude are then undefined.
    if (!userId || !phone || !factoryId) return
    uploadUserLocation({ phone, factoryId, lat: position?.latitude, lng: position?.longitude }).catch(() => undefined)
  }, [userId, phone, factoryId, position])

  const ask = usePageModal()
  const shown = usePageShown()
  useEffect(() => {
    // `shown` is a dependency, so the notice is asked for again when the page reappears.
    if (isFrozen && shown) ask(frozen)
  }, [isFrozen, shown, ask])
  return { isFrozen }
}
