/*
 * Joins the driver, the goods, the car modes and the shared bay order into one object for the
 * robot's order screen. The mode chosen here flows into buy, and the order's state is held back
 * until the modes have settled.
 */
import { useState } from 'react'
import type { InBayMode } from '@/api/inBayMachines'
import { showsMember } from '@/buying/discounts/boundRights'
import type { StationOfMachine } from '@/models/machineStation'
import { useDriver } from '@/models/useDriver'
import { A0Variant, DEFAULT_ROBOT_MODE } from '@/running/inBay'
import type { OrderState } from '../shared/orderView'
import { useBayOrder } from '../shared/useBayOrder'
import { useWashGoods } from './useWashGoods'

export function useRobotOrder(deviceNo: string, isCurrent: boolean, found?: StationOfMachine) {
  const driver = useDriver()
  // The station is withheld until the driver is known, which also withholds the key that
  // useWashGoods loads by.
  const station = driver.isKnown ? found : undefined
  const { goods, carModes } = useWashGoods(deviceNo, station)
  const order = useBayOrder({ driver, deviceNo, variant: A0Variant.robot, station, isCurrent, goods })
  const [picked, pickCarMode] = useState<InBayMode>()
  // The driver's own pick outranks the preset, even if the modes load again.
  const carMode = picked ?? carModes.data?.preset

  // Goods that are ready count as loading while the modes are still on their way, so the driver
  // can't buy before the preset is there. Other goods states pass through unchanged.
  const isReady = order.state.goods !== 'ready' || carModes.settled
  const state: OrderState = { ...order.state, goods: isReady ? order.state.goods : 'loading' }
  const buy = (payType: number) =>
    order.buy(payType, { modeId: carMode?.id ?? DEFAULT_ROBOT_MODE, carType: carMode?.carType }, { carType: '' })
  return {
    ...order,
    state,
    carModes,
    carMode,
    pickCarMode,
    isMember: showsMember(order.discounts.rights.offered),
    buy,
  }
}

export type RobotOrder = ReturnType<typeof useRobotOrder>
