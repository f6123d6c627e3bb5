/*
 * Loads what a robot bay sells: the wash with its full price, and the car modes to choose from.
 * Both loads share the station's id as their key.
 */
import { dataOf, listOf } from '@/api/answer'
import { queryModeListApi } from '@/api/inBayMachines'
import { getFactoryGoodsListAPI, type MachineStation } from '@/api/machineInfo'
import { useLoad } from '@/loading/useLoad'
import type { WashMode } from '@/models/washMode'
import { round2 } from '@/utils/money'

const CAR_TYPES = 3

/** The service tells the price of a minute, but a robot sells whole washes of its usual length. */
async function loadGoods(deviceNo: string) {
  // An answer without goods becomes an empty list and ends in the error below.
  const modes: WashMode[] = (await dataOf(getFactoryGoodsListAPI({ deviceNo })))?.goodsSkuVOs ?? []
  const [first] = modes
  // NaN stands in for a missing price or length and survives the multiplication, so one check
  // catches both.
  const { factoryPrice: perMinute = Number.NaN, washSetDefaultTime: minutes = Number.NaN } = first ?? {}
  const factoryPrice = round2(perMinute * minutes)
  if (!first || Number.isNaN(factoryPrice)) throw new Error('no price')
  // factoryPrice now means the whole wash and a0Price keeps the price per minute: 2.5 yuan for 10
  // minutes gives 25 and 2.5.
  const wash: WashMode = { ...first, a0Price: first.factoryPrice, factoryPrice }
  return { modes, wash }
}

async function loadCarModes(deviceNo: string, { factoryDevice }: MachineStation) {
  const modes = await listOf(queryModeListApi({ deviceNo, deviceId: factoryDevice.boxUid ?? '' }))
  const offered = modes.slice(0, CAR_TYPES)
  // Only the offered modes can be the preset. If the fourth of five is checked, the first one is
  // preset instead; an empty list gives undefined.
  return { offered, preset: offered.find(({ checked }) => checked) ?? offered.at(0) }
}

export function useWashGoods(deviceNo: string, station?: MachineStation) {
  const key = station?.id
  const goods = useLoad(key, () => loadGoods(deviceNo))
  // The cast relies on the loader running only when there is a key, and so a station.
  const carModes = useLoad(key, () => loadCarModes(deviceNo, station as MachineStation))
  return { goods, carModes }
}
