import { dataOf } from '@/api/answer'
import { getMicroUnusedTicketListApi } from '@/api/couponGroups'
import { getFactoryStatusApi } from '@/api/favourites'
import { getWashDeviceStatusAPI, queryModeListApi } from '@/api/inBayMachines'
import { getFactoryGoodsListAPI, getUserFactoryRightsApi } from '@/api/machineInfo'
import { getThirdCompanyFactoryApi } from '@/api/partnerUsers'
import type { Id } from '@/api/records'
import { getWashDeviceLastAPI } from '@/api/washOrders'
import { rightsQuery } from '@/buying/discounts/rightsQuery'
import { enum_micro_order_status } from '@/constants/orders'
import type { askAhead, StationOfMachine } from '@/models/machineStation'
import { A0Variant, inBayVariant } from '@/running/inBay'
import { lookAhead } from '../car/plateReading'

/** The robot's page goes on to what makes the wash cheaper for this driver and car. */
async function askForDiscounts(station: StationOfMachine, userId: Id, questions: ReturnType<typeof askByNumber>) {
  const car = lookAhead(station)
  const last = await dataOf(questions.last)
  // the page gives it up first, because it holds a coupon
  if (last?.orderStatus === enum_micro_order_status.ORDER_CREATE) return
  getMicroUnusedTicketListApi.ahead({ factoryId: station.id })
  getThirdCompanyFactoryApi.ahead({ factoryId: station.id, userId })
  const [wash] = (await dataOf(questions.goods))?.goodsSkuVOs ?? []
  const plate = (await car)?.carPlateNumber ?? ''
  if (wash) getUserFactoryRightsApi.ahead(rightsQuery(station, wash, plate))
}

const askByNumber = (deviceNo: string) => ({
  goods: getFactoryGoodsListAPI.ahead({ deviceNo }),
  last: getWashDeviceLastAPI.ahead({ deviceNo }),
})

/** Asks what the first page of an in-bay machine will need, each question as soon as it can be asked. */
export async function askAheadInBay(deviceNo: string, found: ReturnType<typeof askAhead>, userId?: Id) {
  const questions = askByNumber(deviceNo)
  const { factoryBasicInfo: station } = await found
  const variant = station && inBayVariant(station)
  if (!variant) return
  const { factoryDeviceId, factoryDevice } = station
  if (variant === A0Variant.timed) getWashDeviceStatusAPI.ahead({ deviceNo })
  if (variant !== A0Variant.robot) return getFactoryStatusApi.ahead({ factoryDeviceId })
  queryModeListApi.ahead({ deviceNo, deviceId: factoryDevice.boxUid ?? '' })
  if (!userId) return lookAhead(station)
  getFactoryStatusApi.ahead({ factoryDeviceId })
  await askForDiscounts(station, userId, questions)
}
