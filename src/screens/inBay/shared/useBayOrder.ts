import type { OrderItem } from '@/api/orderContent'
import type { OrderedWash } from '@/buying/discounts/orderRequest'
import { useOrderDiscounts } from '@/buying/discounts/useOrderDiscounts'
import type { OrderPoints } from '@/buying/discounts/useOrderPoints'
import type { useLoad } from '@/loading/useLoad'
import { usePlate } from '@/machine/car/usePlate'
import type { StationOfMachine } from '@/models/machineStation'
import type { Driver } from '@/models/useDriver'
import type { WashMode } from '@/models/washMode'
import type { A0Variant } from '@/running/inBay'
import type { OrderState } from './orderView'
import { useWashPurchase } from './useWashPurchase'

interface BayGoods {
  /** The price is that of the whole wash, not of a unit of time. */
  wash: WashMode
  modes: WashMode[]
}

interface BayOrderOf {
  driver: Driver
  deviceNo: string
  variant: A0Variant
  station?: StationOfMachine
  /** False while the station is only remembered from an earlier page. */
  isCurrent: boolean
  goods: ReturnType<typeof useLoad<BayGoods>>
  /** Counts only while the camera hasn't recognised a plate. */
  typedPlate?: string
  points?: OrderPoints
  isReserved?: boolean
}

export function useBayOrder({ driver, deviceNo, variant, station, goods, points, ...more }: BayOrderOf) {
  const { userId } = driver
  // nothing is sold while the price is being read again
  const wash = goods.settled ? goods.data?.wash : undefined
  const { plate: read, isRead, mayOrder, photographPlate } = usePlate(station)
  const plate = read || more.typedPlate || ''

  const onOutdated = () => {
    goods.reload()
    discounts.coupons.reload()
    discounts.rights.reload()
    points?.reload()
  }
  const { gates, ...purchase } = useWashPurchase({ station, deviceNo, variant, userId, onOutdated })
  const discounts = useOrderDiscounts({
    station,
    userId,
    mode: goods.data?.wash,
    modes: goods.data?.modes,
    plate: mayOrder ? plate : undefined,
    isFree: gates.isFree,
    points: points?.paid,
    isReserved: more.isReserved,
  })
  const { coupons, rights, prices } = discounts

  /** `item` and `request` hold what differs between the kinds of machine. */
  function buy(payType: number, item: Partial<OrderItem>, request: Pick<OrderedWash, 'carType'>) {
    if (!station || !wash) return
    const sold = {
      stationNum: station.factoryDevice.stationNum ?? '',
      count: wash.washSetDefaultTime ?? '',
      a0Price: wash.a0Price,
      carWashUnitTime: wash.carWashUnitTime,
    } satisfies Partial<OrderItem>
    return purchase.buy({
      station,
      mode: wash,
      item: { ...sold, ...item },
      prices,
      coupon: coupons.chosen,
      right: rights.chosen,
      pointsOf: points?.used ? userId : undefined,
      payType,
      carNo: plate,
      source: 'WASH000030',
      ...request,
    })
  }

  const state: OrderState = {
    signedIn: driver.isKnown ? !!userId : undefined,
    loginFailed: driver.login.failed,
    goods: goods.failed && !wash ? 'missing' : wash ? 'ready' : 'loading',
    machine: more.isCurrent ? gates.state : 'checking',
    plateRead: mayOrder,
    // an earlier order that is still being paid may hold a coupon
    discountsKnown: coupons.settled && rights.settled && (!points || points.settled) && !purchase.isRecalled,
    ordering: purchase.busy,
    total: prices.totalText,
  }
  return {
    state,
    userId,
    login: driver.login,
    notice: gates.notice,
    checkMachine: gates.checkAgain,
    goods,
    wash,
    plate,
    isReadingPlate: !isRead,
    photographPlate,
    discounts,
    prices,
    points,
    buy,
  }
}

export type BayOrder = ReturnType<typeof useBayOrder>
