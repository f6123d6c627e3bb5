/*
 * Gathers what a robot wash needs into one order: the driver, the goods and car modes, the plate,
 * the discounts and the purchase. The station is held back until the driver is known, and the
 * plate is held back from the discounts until it may be ordered with. From these parts a plain
 * state is derived, on which the button and the total rest, and buy sends the same parts off as an
 * order.
 */
import { useState } from 'react'
import type { InBayMode } from '@/api/inBayMachines'
import type { OrderItem } from '@/api/washOrders'
import type { StationOfMachine } from '@/models/machineStation'
import { logInQuietly } from '@/models/quietLogin'
import { useSelector } from '@/models/useSelector'
import { useLoad } from '@/platform/useLoad'
import { priceText } from '@/utils/money'
import { A0Variant, DEFAULT_ROBOT_MODE } from '@/wash/machine/inBay'
import { usePlate } from '@/wash/machine/usePlate'
import { showsMember } from '@/wash/order/boundRights'
import { useOrderDiscounts } from '@/wash/order/useOrderDiscounts'
import { useWashPurchase } from '../../shared/useWashPurchase'
import type { OrderState } from './orderView'
import { useWashGoods } from './useWashGoods'

/** Who stands at the machine. */
function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  // A login is asked for only while the store has no userId at all.
  const login = useLoad(userId === undefined ? 'login' : undefined, logInQuietly)
  // Tells two cases apart: an undefined userId means the login hasn't ended, while an empty one
  // means a guest. Both give userId as undefined, so isKnown has to carry the difference.
  return { userId: userId || undefined, isKnown: userId !== undefined, login }
}

/** The order at a robot machine, from what the machine and the driver have to offer to the started wash. */
export function useRobotOrder(deviceNo: string, found?: StationOfMachine) {
  const driver = useDriver()
  const station = driver.isKnown ? found : undefined
  const { userId } = driver
  const { goods, carModes } = useWashGoods(deviceNo, station)
  // a price that changes meanwhile isn't to be paid
  const wash = goods.settled ? goods.data?.wash : undefined
  const { plate, isRead, mayOrder, photographPlate } = usePlate(station)
  const [picked, pickCarMode] = useState<InBayMode>()
  // The driver's pick wins; the preset counts only until there is one, so a later answer can't
  // override the pick.
  const carMode = picked ?? carModes.data?.preset

  const variant = A0Variant.robot
  // Names discounts, which is declared further down because it needs gates from the purchase. That
  // works only as long as this is called after the render has passed that line; during the render
  // it would throw.
  const onOutdated = () => {
    goods.reload()
    discounts.coupons.reload()
    discounts.rights.reload()
  }
  const { gates, ...purchase } = useWashPurchase({ station, deviceNo, variant, userId, onOutdated })
  const discounts = useOrderDiscounts({
    station,
    userId,
    mode: goods.data?.wash,
    modes: goods.data?.modes,
    plate: mayOrder ? plate : undefined,
    isFree: gates.isFree,
  })
  const { coupons, rights, prices } = discounts

  function buy(payType: number) {
    // Without a station or a settled price no order is made, and the caller gets undefined.
    if (!station || !wash) return
    // The robot's mode falls back to DEFAULT_ROBOT_MODE when no car mode is known. Missing texts
    // become empty strings.
    const item = {
      stationNum: station.factoryDevice.stationNum ?? '',
      count: wash.washSetDefaultTime ?? '',
      a0Price: wash.a0Price,
      carWashUnitTime: wash.carWashUnitTime,
      modeId: carMode?.id ?? DEFAULT_ROBOT_MODE,
      carType: carMode?.carType,
    } satisfies Partial<OrderItem>
    const chosen = { prices, coupon: coupons.chosen, right: rights.chosen, payType }
    return purchase.buy({ station, mode: wash, item, ...chosen, carNo: plate, carType: '', source: 'WASH000030' })
  }

  // Goods are "missing" only when loading failed and no wash is left; with a price but unsettled
  // car modes they still count as "loading". The plate counts as read once it may be ordered with,
  // which is not the same flag as isReadingPlate.
  const state: OrderState = {
    signedIn: driver.isKnown ? !!userId : undefined,
    loginFailed: driver.login.failed,
    goods: goods.failed && !wash ? 'missing' : wash && carModes.settled ? 'ready' : 'loading',
    machineChecked: gates.isChecked,
    plateRead: mayOrder,
    // an order that was paid before holds a coupon of its own
    discountsKnown: coupons.settled && rights.settled && !purchase.isRecalled,
    ordering: purchase.busy,
    total: priceText(prices.due),
  }
  return {
    state,
    userId,
    login: driver.login,
    notice: gates.notice,
    checkMachine: gates.checkAgain,
    goods,
    wash,
    carModes,
    carMode,
    pickCarMode,
    plate,
    isReadingPlate: !isRead,
    photographPlate,
    discounts,
    prices,
    isMember: showsMember(rights.offered),
    buy,
  }
}

/**
 * Derived from the hook, so the cards and sheets follow any change to what it returns.
 */
export type RobotOrder = ReturnType<typeof useRobotOrder>
