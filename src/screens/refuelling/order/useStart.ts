/*
 * Takes the driver from the order button to a placed order. start waits for the login and for
 * loaded choices, then checks for something missing, then asks about the steps by hand if there
 * are any, and otherwise calls place. place sends the current wishes as the order and saves them
 * as the habit of the car.
 */
import { useRef, useState } from 'react'
import { updateWindowConfirmApi } from '@/api/refuelling'
import { updateOperationHabitInfoApi } from '@/api/refuelVehicles'
import { OilPay } from '@/constants/refuelling'
import { useDriver } from '@/models/useDriver'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShow, useUntil } from '@/platform/page'
import { useLanePosition } from '../shared/useLanePosition'
import { useRefuelOrder } from './useRefuelOrder'
import type { Refuelling } from './useWishes'
import { amountOf, handSteps, missingOf } from './wishes'

/** In milliseconds: longer than a touch that leaves the input and lands on the button. */
const ONE_TOUCH = 500

export function useStart(stationId: string, { wishes, plate, isReady, isUnasked, askAgain }: Refuelling) {
  const { userId, isSettled } = useDriver()
  const { position, locate } = useLanePosition()
  usePageShow(() => void locate({ quiet: true }))
  const { busy, order } = useRefuelOrder(stationId, userId)
  const [asks, setAsks] = useState(false)
  // Minus infinity lets the first tap through, because the time since then is infinite and so
  // longer than ONE_TOUCH.
  const corrected = useRef(Number.NEGATIVE_INFINITY)
  const steps = isReady ? handSteps(wishes) : []

  function place(asksAgain = true) {
    setAsks(false)
    const { cover: coverMode, pay: oilPayType, grade: oilProductNum = '' } = wishes
    const choice = { coverMode, oilPayType, oilProductNum }
    const habit = { ...choice, ...amountOf(wishes) }
    // The order doesn't wait for this, and a failure is swallowed, because a lost habit mustn't
    // stop the refuelling.
    if (plate) updateOperationHabitInfoApi({ plateNumber: plate, ...habit }).catch(() => undefined)
    if (!asksAgain) updateWindowConfirmApi({ coverMode, oilPayType }).then(askAgain, () => undefined)
    order({
      stationId,
      longitude: position.sourceLongitude,
      latitude: position.sourceLatitude,
      plateNumber: plate,
      // the amount for a card is entered at the pump
      ...(oilPayType === OilPay.card ? choice : habit),
    })
  }

  const start = useLatest(() => {
    const missing = missingOf(wishes)
    if (missing) showToast(missing)
    else if (steps.length && !isUnasked) setAsks(true)
    else place()
  })
  // a driver who has just logged in has habits that must be loaded first
  const until = useUntil()
  const isKnown = useLatest(() => isReady)

  return {
    steps,
    busy: busy || !isSettled,
    start() {
      // With corrected at 2000, a tap at 2300 comes after 300 ms and is ignored, while one at 2600
      // counts.
      if (performance.now() - corrected.current > ONE_TOUCH) withDriver(() => until(isKnown).then(start))
    },
    asks: asks && isReady,
    place,
    stay: () => setAsks(false),
    corrected,
  }
}
