import { useEffect, useState } from 'react'
import type { InBayMode } from '@/api/inBayMachines'
import type { StationOfMachine } from '@/models/machineStation'
import { logInQuietly } from '@/models/quietLogin'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { useLoad } from '@/platform/useLoad'
import { priceText } from '@/utils/money'
import { A0Variant, DEFAULT_ROBOT_MODE } from '@/wash/inBay'
import { useOrderPrices } from '@/wash/useOrderPrices'
import { showsMember } from '../../shared/boundRights'
import { useOrderDiscounts } from '../../shared/useOrderDiscounts'
import { usePlate } from '../../shared/usePlate'
import { useWashPurchase } from '../../shared/useWashPurchase'
import type { OrderState } from './orderView'
import { useWashGoods } from './useWashGoods'

/** Who stands at the machine. */
function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const login = useLoad(userId === undefined ? 'login' : undefined, logInQuietly)
  return { userId: userId || undefined, isKnown: userId !== undefined, login }
}

/** The order at a robot machine, from what the machine and the driver have to offer to the started wash. */
export function useRobotOrder(deviceNo: string, found?: StationOfMachine) {
  const driver = useDriver()
  const station = driver.isKnown ? found : undefined
  const { userId } = driver
  const { goods, wash, carModes } = useWashGoods(deviceNo, station)
  const { plate, isRead, mayOrder, photographPlate } = usePlate(station)
  const discounts = useOrderDiscounts({ station, userId, wash, plate: mayOrder ? plate : undefined })
  const prices = useOrderPrices()
  const isMember = useSelector(({ autowashModel }) => showsMember(autowashModel.rightsList))
  const [picked, pickCarMode] = useState<InBayMode>()
  const carMode = picked ?? carModes.data?.preset

  const variant = A0Variant.robot
  const { gates, ...purchase } = useWashPurchase({ station, deviceNo, variant, userId, onOutdated: goods.reload })

  useEffect(() => void getDispatch()({ type: 'autowashModel/resetChoices' }), [])

  const buy = (payType: number) => {
    const item = { modeId: carMode?.id ?? DEFAULT_ROBOT_MODE, carType: carMode?.carType }
    return purchase.buy(getState(), { plate, item, payType })
  }

  const state: OrderState = {
    signedIn: driver.isKnown ? !!userId : undefined,
    loginFailed: driver.login.failed,
    goods: goods.failed ? 'missing' : wash && carModes.settled ? 'ready' : 'loading',
    machineChecked: gates.isChecked,
    plateRead: mayOrder,
    // an order that was paid before holds a coupon of its own
    discountsKnown: discounts.coupons.settled && discounts.rights.settled && !purchase.isRecalled,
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
    isMember,
    buy,
  }
}

export type RobotOrder = ReturnType<typeof useRobotOrder>
