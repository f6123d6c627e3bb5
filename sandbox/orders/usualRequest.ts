/*
 * Builds the request for an ordinary wash without any discount: the whole price goes into the cash
 * command. `washHistory` uses it as the starting point for its past orders.
 */
import type { SentWashMode } from '../../src/api/machineInfo'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_pay } from '../../src/constants/payment'
import { type Machine, STATION_NUMBERS } from '../machines/machines'
import type { WashGoods } from './washGoods'
import { sellsModes, washModes } from './washModes'

const DEFAULT_ROBOT_MODE = 559

export function usualRequest(goods: WashGoods, machine: Machine, mode?: SentWashMode): CreateWashOrderRequest {
  // A given mode wins. Otherwise it is the first mode of a machine that sells modes, or the goods
  // sold by the minute.
  const sold = mode ?? (sellsModes(machine) ? washModes()[0] : goods.goodsOf(machine))
  // For goods sold by the minute the count is the number of minutes; a mode without a default time
  // counts as 1.
  const { id, washSetDefaultTime: count = 1, factoryPrice: a0Price, carWashUnitTime } = sold
  const price = goods.priceOf(machine, Number(count), id)
  // A spread of undefined or false adds nothing, so these fields are absent, not empty, where they
  // don't apply.
  const item = {
    skuId: id,
    count,
    stationNum: STATION_NUMBERS[machine.kind],
    ...(carWashUnitTime && { a0Price, carWashUnitTime }),
    ...(machine.kind === 'robot' && { modeId: DEFAULT_ROBOT_MODE }),
  }
  return {
    clientId: '10000',
    clientType: 3,
    deviceNo: machine.deviceNo,
    discountPrice: '0.00',
    factoryId: machine.station.id,
    openId: '',
    orderContent: JSON.stringify([item]),
    orderTitle: String(sold.carWashMode),
    orderType: 1,
    payPrice: price,
    price,
    remark: '',
    mode: String(sold.carWashModeCode),
    activityPayCommandList: [],
    cashPayCommand: { price, type: enum_micro_pay.WXPAY_APP, openId: '' },
  }
}
