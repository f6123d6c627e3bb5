import { dataOf } from '@/api/answer'
import { type InBayMode, queryModeListApi } from '@/api/inBayMachines'
import { getFactoryGoodsListAPI, type MachineStation } from '@/api/machineInfo'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { useLoad } from '@/platform/useLoad'
import { round2 } from '@/utils/money'

const CAR_TYPES = 3

/** The machine sells minutes; the order is for one wash of its usual length. */
async function loadGoods(deviceNo: string, left: () => boolean) {
  const modelState = (await dataOf(getFactoryGoodsListAPI({ deviceNo })))?.goodsSkuVOs ?? []
  if (left()) return
  const [first] = modelState
  const factoryPrice = first && round2(Number(first.factoryPrice) * Number(first.washSetDefaultTime))
  if (!factoryPrice) throw new Error('no price')
  const dispatch = getDispatch()
  dispatch({ type: 'autowashModel/updateModelState', payload: { modelState } })
  const currentModel = { ...first, a0Price: first.factoryPrice, factoryPrice }
  dispatch({ type: 'autowashModel/updateCurrentModel', payload: { currentModel } })
}

async function loadCarModes(deviceNo: string, { factoryDevice }: MachineStation) {
  const modes = (await dataOf(queryModeListApi({ deviceNo, deviceId: factoryDevice.boxUid ?? '' }))) ?? []
  const preset: InBayMode | undefined = modes.find(({ checked }) => checked) ?? modes[0]
  return { offered: modes.slice(0, CAR_TYPES), preset }
}

/** What the machine sells: its wash with the price, and the car types that it knows. */
export function useWashGoods(deviceNo: string, station?: MachineStation) {
  const key = station && String(station.id)
  const goods = useLoad(key, left => loadGoods(deviceNo, left))
  const carModes = useLoad(key, () => loadCarModes(deviceNo, station as MachineStation))
  const currentModel = useSelector(({ autowashModel }) => autowashModel.currentModel)
  // what the store holds before the answer may be the price of yesterday
  const wash = goods.settled && !goods.failed ? currentModel : undefined
  return { goods, wash, carModes }
}
