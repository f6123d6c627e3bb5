/*
 * Prepares the order of a timed bay: it finds the wash for the chosen minutes, gives it to
 * `useBayOrder` and adds the price before discounts and the car type to the result.
 */
import { useState } from 'react'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { useOrderPoints } from '@/buying/discounts/useOrderPoints'
import { useLoad } from '@/loading/useLoad'
import { useDriver } from '@/models/useDriver'
import { A0Variant } from '@/running/inBay'
import { priceText } from '@/utils/money'
import { choiceAt } from '../shared/bayChoice'
import { loadBayTime, washFor, within } from '../shared/bayGoods'
import { useBayOrder } from '../shared/useBayOrder'
import type { useInBayMachine } from '../shared/useInBayMachine'

export function useTimeOrder(deviceNo: string, machine: ReturnType<typeof useInBayMachine>) {
  // Read once, on the first render, so the order keeps its minutes and plate while the page is
  // open.
  const [choice] = useState(() => choiceAt(deviceNo))
  const driver = useDriver()
  // Held back until the driver is known, so nothing loads for a guest who turns out to be signed
  // in.
  const station = driver.isKnown ? machine.station : undefined
  const goods = useLoad(station && deviceNo, async () => {
    const time = await loadBayTime(deviceNo)
    // Without chosen minutes the bay's preset is used.
    return { wash: washFor(time, within(time, choice?.minutes ?? time.preset)), modes: time.modes }
  })
  const points = useOrderPoints(station, driver.userId)
  const order = useBayOrder({
    driver,
    deviceNo,
    variant: machine.variant ?? A0Variant.timed,
    station,
    isCurrent: machine.isCurrent,
    goods,
    points,
    typedPlate: choice?.carNo,
    isReserved: true,
  })
  const carType = Number(choice?.carType ?? 0) as CreateWashOrderRequest['carType']
  // `state` and `buy` must follow the spread, or the plain ones from `order` would replace them.
  return {
    ...order,
    state: { ...order.state, before: priceText(order.prices.initial) },
    buy: (payType: number) => order.buy(payType, {}, { carType }),
  }
}

export type TimeOrder = ReturnType<typeof useTimeOrder>
