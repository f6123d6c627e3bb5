/*
 * Joins everything the start screen needs in a chain where one result opens the next. A known
 * driver without a frozen account or an unchecked order is free, a free driver passes the arrival
 * check, and from then on `here` is set and the watches on machine, doors, recovery and position
 * have a station. The modes don't wait for that and load as soon as the driver is known. Machine
 * and doors become the view, whose readiness feeds the next step.
 */
import { useEffect, useState } from 'react'
import type { Id } from '@/api/records'
import { useOrderDiscounts } from '@/buying/discounts/useOrderDiscounts'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { announce } from '@/machine/arrival/announce'
import { usePositionCheck } from '@/machine/arrival/usePositionCheck'
import { useDriverMoney } from '@/machine/order/useDriverMoney'
import { useOpenOrder, useWorkElsewhere } from '@/machine/order/useOpenOrder'
import { settleMode } from '@/machine/order/washModes'
import { useDoorWatch } from '@/machine/state/useDoorWatch'
import { useParkingWatch } from '@/machine/state/useParkingWatch'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import type { OrderCoupon } from '@/models/orderCoupon'
import { reportEvent } from '@/models/reportEvent'
import type { Driver } from '@/models/useDriver'
import type { WashMode } from '@/models/washMode'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import type { Coordinates } from '@/platform/position'
import { writeQuery } from '@/utils/query'
import { useAlipayNotice } from '../shared/alipayOnly'
import { useGantryModes } from '../shared/useGantryModes'
import { useWashVisit } from '../shared/useWashVisit'
import { checkArrival } from './entryNotice'
import { guideView } from './guideView'
import { useNextStep } from './useNextStep'
import { useRecoveryCheck } from './useRecoveryCheck'

/** In milliseconds. If the machine reported something within this time, the page waits for it when it is offline. */
const LATELY = 30_000

/** A driver who hasn't read which cars can't be washed is sent to that page first, and comes back afterwards. */
function useArrival(station: StationOfMachine | undefined, userId: Id | undefined, isFree: boolean) {
  const query = usePageParams()
  // The user's id is part of the key, so a login asks again for the new driver. Without a station
  // there is no key, which is what the cast relies on.
  const arrival = useLoad(station && `${station.id} ${userId}`, () => checkArrival(station as StationOfMachine, userId))
  const needsNotice = isFree && !!arrival.data?.needsNotice
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (!needsNotice) return
    // The whole query travels as one string. The notice page unpacks it after the driver accepts
    // and opens this page again with the same parameters.
    const backParams = writeQuery(query)
    const notice = { showBtn: true, factoryName: station?.name, backParams }
    whenOnTop(() => redirectTo(pages.gantry.unfitCars(notice)))
  }, [needsNotice, query, station, whenOnTop])
  // Until an answer is there, `heardAt` is 0, which counts as long ago.
  return { isPassed: isFree && arrival.settled && !needsNotice, heardAt: arrival.data?.heardAt ?? 0 }
}

interface GantryStartFor {
  driver: Driver
  station?: StationOfMachine
}

export function useGantryStart({ driver, station }: GantryStartFor) {
  const { userId, isKnown } = driver
  const query = usePageParams()
  // Set by the position check further down and read by the visit above it, so a location reaches
  // the visit one render later.
  const [position, setPosition] = useState<Coordinates>()
  const { isFrozen } = useWashVisit({ driver, station, position })
  useAlipayNotice(station)

  // `more` comes last in the spread, so a mode chosen here replaces a `modeId` from the address.
  const openOrder = (more?: { modeId?: Id }) => navigateTo(pages.gantry.confirm({ ...query, ...more }))
  // The order is looked up without a user while the account is frozen.
  const earlier = useOpenOrder({ station, userId: isFrozen ? undefined : userId, onStarting: () => openOrder() })
  // A guest has no user id to look up orders for, so the check of open orders is waited for only
  // after a login.
  const isFree = isKnown && !isFrozen && (!userId || earlier.isChecked)
  const arrival = useArrival(isKnown && !isFrozen ? station : undefined, userId, isFree)
  // Everything that deals with the machine takes this instead of `station`. Otherwise it would
  // start behind the notice about unfit cars.
  const here = arrival.isPassed ? station : undefined

  // A report from 10 seconds ago is within the 30 and leaves the patience to `useParkingWatch`.
  // One from 45 seconds ago, or none at all, gives 0.
  const patience = Date.now() - arrival.heardAt < LATELY ? undefined : 0
  const machine = useParkingWatch({ station: here, patience })
  useWorkElsewhere(machine.isAtWork, earlier)
  const doors = useDoorWatch(here?.id)
  useRecoveryCheck(here?.factoryDevice.deviceNo)
  useEffect(() => {
    if (here) announce(here)
  }, [here])

  const { paysInPartnerPoints } = useDriverMoney({ station, userId, isFromPartner: !!query.source })
  const goods = useGantryModes({ station: isKnown ? station : undefined, userId })
  const [chosenId, choose] = useState<Id>()
  // Used twice: `useOrderDiscounts` calls it to find the mode for the coupons it hands in, and the
  // render calls it with the loaded ones. Both have to follow the same rules, or discounts and
  // shown mode could differ.
  const settle = (coupons: OrderCoupon[]) =>
    settleMode({ modes: goods.data ?? [], coupons, paysInPartnerPoints, chosenId })
  const { coupons } = useOrderDiscounts({
    station,
    userId,
    mode: owned => settle(owned).mode,
    modes: goods.data,
    isFree: arrival.isPassed,
    onlyCoupons: true,
  })
  const modes = settle(coupons.data ?? [])

  const view = guideView({ machine, doors, isFrozen })
  const { isHere } = usePositionCheck({
    station: here,
    insists: true,
    place: `【${station?.name}】`,
    vouchedReason: '定位超时，继续洗车',
    onLocated: setPosition,
    onLost: failure => reportEvent('get_location', { status: 'error', reason: `定位error:${JSON.stringify(failure)}` }),
  })
  const step = useNextStep({
    userId,
    isParked: !!view.isReady,
    isHere,
    onDone: () => openOrder({ modeId: modes.mode?.id }),
  })

  // A guest counts as 0, so the visit is reported once the driver is known, and again when a login
  // turns 0 into an id.
  const visitor = isKnown ? (userId ?? 0) : undefined
  useEffect(() => {
    if (visitor !== undefined) reportEvent('auto_wash_page', { vdl_type: '0', mode: 'normal' }, true)
  }, [visitor])

  return {
    view,
    machine,
    doors,
    goods,
    modes,
    // Keeps just the id, so the mode is settled anew from the current list and coupons on each
    // render.
    choose: ({ id }: WashMode) => choose(id),
    step,
    call: () => callStation(station),
  }
}

export type GantryStart = ReturnType<typeof useGantryStart>
