import { useEffect, useState } from 'react'
import { succeeded } from '@/api/answer'
import type { InBayMode } from '@/api/inBayMachines'
import { cancelWashorderAPI, createWashorderAPI } from '@/api/washOrders'
import type { StationOfMachine } from '@/models/machineStation'
import { logInQuietly } from '@/models/quietLogin'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { useLoad } from '@/platform/useLoad'
import { priceText } from '@/utils/money'
import { A0Variant, DEFAULT_ROBOT_MODE } from '@/wash/inBay'
import { useOrderAndPay } from '@/wash/useOrderAndPay'
import { orderPricesOf, useOrderPrices } from '@/wash/useOrderPrices'
import { showsMember } from '../../shared/boundRights'
import { followStart } from '../../shared/followStart'
import { orderRequest } from '../../shared/orderRequest'
import { useGates } from '../../shared/useGates'
import { useOrderDiscounts } from '../../shared/useOrderDiscounts'
import { usePlate } from '../../shared/usePlate'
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

  const purchase = useOrderAndPay({
    subject: userId ? `wash ${userId} ${deviceNo}` : undefined,
    follow: followStart(deviceNo),
    async abandon({ orderId, recalled }) {
      await cancelWashorderAPI({ orderId }).catch(() => undefined)
      // a page that was loaded anew has read the coupons while the order held one
      if (recalled) discounts.coupons.reload()
    },
    texts: { creating: '正在连接洗车机', waiting: '设备启动中...' },
  })
  const gates = useGates({ station, deviceNo, variant: A0Variant.robot, userId, onStarting: purchase.resume })

  useEffect(() => void getDispatch()({ type: 'autowashModel/resetChoices' }), [])

  function buy(payType: number) {
    const choices = getState()
    const agreed = orderPricesOf(choices)
    const item = { modeId: carMode?.id ?? DEFAULT_ROBOT_MODE, carType: carMode?.carType }
    const request = orderRequest(choices.autowashModel, agreed, { deviceNo, plate, item, payType })
    return purchase.buy(agreed.due, async () => {
      const answer = await createWashorderAPI(request)
      if (!succeeded(answer)) {
        // the price, a coupon or the machine isn't any more what the screen shows
        goods.reload()
        gates.checkAgain()
      }
      return answer
    })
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
