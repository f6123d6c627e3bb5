/*
 * Merges what lane, car and grades allow with the habit of the last order and with the driver's
 * taps. The loads build on one another: the plate comes from the typed text or the recognised car,
 * the habit needs the plate, and the confirmation needs settled choices. Just the taps are kept as
 * state; wishes are worked out again in every render, so a change in the lane can overrule a tap
 * without erasing it.
 */
import { useEffect, useRef, useState } from 'react'
import { dataOf, listOf, recordOf } from '@/api/answer'
import { readLaneEvent } from '@/api/laneEvents'
import type { Id } from '@/api/records'
import {
  getGunProductListApi,
  getStationInfoApi,
  getWindowConfirmApi,
  updateCardMonitorTriggerApi,
} from '@/api/refuelling'
import { getOperationHabitInfoApi, getStationVehicleTypeInfoApi, type IRefuelVehicle } from '@/api/refuelVehicles'
import { LaneDevice, OilPay } from '@/constants/refuelling'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { useSelector } from '@/models/useSelector'
import { usePageShow } from '@/platform/page'
import { inShortTime } from '@/utils/inTime'
import { coverLimits, settle, type Wishes } from './wishes'

function useLaneConditions(stationId: string) {
  const [isCardDone, setCardDone] = useState(false)
  const lane = useLiveReading({
    service: 'halvo',
    stationId,
    ask: () => recordOf(getStationInfoApi({ stationId, sourceLongitude: '0', sourceLatitude: '0' })),
    onMessage(text) {
      const event = readLaneEvent(text)
      if (event.lane) lane.patch(event.lane)
      // An event that says nothing about the card leaves the last state alone, while an explicit
      // false resets it.
      if (event.isCardDone !== undefined) setCardDone(event.isCardDone)
    },
  })
  return { lane, isCardDone }
}

/** During an order the app leaves the lane's card reader alone, because the order may be another driver's. */
function useCardWatch(stationId: string, isServing: boolean, grade?: string) {
  const watched = useRef<string>(undefined)
  useEffect(() => {
    // Returning before watched is set matters: a grade chosen while the lane is serving isn't
    // noted, so it is sent when the serving ends. With no grade at the start, both sides are
    // undefined and nothing is sent.
    if (isServing || grade === watched.current) return
    watched.current = grade
    const trigger = grade ? ({ triggerStatus: 1, oilProductNum: grade } as const) : ({ triggerStatus: 2 } as const)
    updateCardMonitorTriggerApi({ stationId, ...trigger }).catch(() => undefined)
  }, [stationId, isServing, grade])
}

export function useWishes(stationId: string, userId?: Id) {
  const { lane, isCardDone } = useLaneConditions(stationId)
  // the driver can also order if the lane hasn't recognised the car
  const vehicle = useReading<Partial<IRefuelVehicle>>(
    async known => (await dataOf(getStationVehicleTypeInfoApi({ stationId }))) ?? known ?? {},
  )
  // the driver may have corrected the car on the page above this one
  usePageShow(() => void vehicle.read())
  const grades = useLoad(stationId, async () =>
    (await listOf(getGunProductListApi({ stationId }))).map(({ oilProductNum }) => oilProductNum),
  )

  const typed = useSelector(({ hvModel }) => hvModel.modifiedPlate)
  const plate = typed || vehicle.data?.plateNumber || ''
  const habit = useLoad(userId && plate ? plate : undefined, async () =>
    inShortTime(dataOf(getOperationHabitInfoApi({ stationId, plateNumber: plate }))),
  )
  // A failed reading counts as well, otherwise a car that can't be read would keep the driver from
  // ordering.
  const isCarKnown = !!vehicle.data || !!vehicle.failure
  // Without a user or a plate no habit is loaded, so there is nothing to wait for.
  const isReady = !!lane.data && !!grades.data && isCarKnown && (!userId || !plate || habit.settled)

  const [tapped, setTapped] = useState<Wishes>({})
  const conditions = { lane: lane.data, vehicle: vehicle.data, grades: grades.data ?? [] }
  const wishes = isReady ? settle(tapped, conditions, habit.data ?? {}) : tapped

  const { cover: coverMode, pay: oilPayType } = wishes
  // The key holds both choices, so a change of either loads the answer for the new pair.
  const confirm = useLoad(userId && isReady ? `${coverMode} ${oilPayType}` : undefined, () =>
    dataOf(getWindowConfirmApi({ coverMode, oilPayType })),
  )
  const isServing = lane.data?.deviceStatus === LaneDevice.serving
  // Paying by phone or an empty grade both end up as undefined here, which switches a running
  // watch off.
  useCardWatch(stationId, isServing, (oilPayType === OilPay.card && wishes.grade) || undefined)
  return {
    lane,
    vehicle: vehicle.data,
    plate,
    grades,
    wishes,
    isReady,
    isCardDone,
    limits: coverLimits(conditions),
    choose: (wish: Wishes) => setTapped(known => ({ ...known, ...wish })),
    /** The driver doesn't want to be reminded of the steps by hand any more. */
    isUnasked: !!confirm.data?.windowsConfirm,
    askAgain: confirm.reload,
  }
}

export type Refuelling = ReturnType<typeof useWishes>
