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
import { inShortTime, inTime } from '@/utils/inTime'
import { coverLimits, settle, type Wishes } from './wishes'

/** The lane where the car stands. Its card reader tells when the driver has been there. */
function useLaneConditions(stationId: string) {
  const [isCardDone, setCardDone] = useState(false)
  const lane = useLiveReading({
    service: 'halvo',
    stationId,
    ask: () => recordOf(getStationInfoApi({ stationId, sourceLongitude: '0', sourceLatitude: '0' })),
    onMessage(text) {
      const event = readLaneEvent(text)
      if (event.lane) lane.patch(event.lane)
      if (event.isCardDone !== undefined) setCardDone(event.isCardDone)
    },
  })
  return { lane, isCardDone }
}

/** Has the lane watch its card reader while a card is to pay, but never during an order: it may be somebody else's. */
function useCardWatch(stationId: string, isServing: boolean, grade?: string) {
  const watched = useRef<string>(undefined)
  useEffect(() => {
    if (isServing || grade === watched.current) return
    watched.current = grade
    const trigger = grade ? ({ triggerStatus: 1, oilProductNum: grade } as const) : ({ triggerStatus: 2 } as const)
    updateCardMonitorTriggerApi({ stationId, ...trigger }).catch(() => undefined)
  }, [stationId, isServing, grade])
}

/** How the driver wants to be refuelled, beginning with how it was last time. */
export function useWishes(stationId: string, userId?: Id) {
  const { lane, isCardDone } = useLaneConditions(stationId)
  // a lane that has recognised no car doesn't keep anybody from ordering
  const vehicle = useReading<Partial<IRefuelVehicle>>(
    async known => (await dataOf(getStationVehicleTypeInfoApi({ stationId }))) ?? known ?? {},
  )
  // the driver may have corrected it on the page above
  usePageShow(() => void vehicle.read())
  const grades = useLoad(stationId, async () =>
    (await inTime(listOf(getGunProductListApi({ stationId })))).map(({ oilProductNum }) => oilProductNum),
  )

  const typed = useSelector(({ hvModel }) => hvModel.modifiedPlate)
  const plate = typed || vehicle.data?.plateNumber || ''
  const habit = useLoad(userId && plate ? plate : undefined, async () =>
    inShortTime(dataOf(getOperationHabitInfoApi({ stationId, plateNumber: plate }))),
  )
  const isCarKnown = !!vehicle.data || !!vehicle.failure
  const isReady = !!lane.data && !!grades.data && isCarKnown && (!userId || !plate || habit.settled)

  const [tapped, setTapped] = useState<Wishes>({})
  const conditions = { lane: lane.data, vehicle: vehicle.data, grades: grades.data ?? [] }
  const wishes = isReady ? settle(tapped, conditions, habit.data ?? {}) : tapped

  const { cover: coverMode, pay: oilPayType } = wishes
  const confirm = useLoad(userId && isReady ? `${coverMode} ${oilPayType}` : undefined, () =>
    dataOf(getWindowConfirmApi({ coverMode, oilPayType })),
  )
  const isServing = lane.data?.deviceStatus === LaneDevice.serving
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
    /** The driver wants to be reminded no more of what is to be done by hand. */
    isUnasked: !!confirm.data?.windowsConfirm,
    askAgain: confirm.reload,
  }
}

export type Refuelling = ReturnType<typeof useWishes>
