import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getFactoryGoodsListAPI, getMicroInsideAutoNoWashFlagApi } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import type { WashMode } from '@/models/autowashModel'
import { useLoad } from '@/platform/useLoad'
import { inTime } from '@/utils/inTime'

/** Kinds of offers that hold for certain plates. */
const BY_PLATE = '2,3'

async function loadModes(deviceNo: string, plate: string): Promise<WashMode[]> {
  const isPriced =
    plate && (await dataOf(getMicroInsideAutoNoWashFlagApi({ deviceNo, types: BY_PLATE })).catch(() => false))
  const goods = await dataOf(getFactoryGoodsListAPI({ deviceNo, autoBrand: isPriced ? plate : undefined }))
  const modes = goods?.goodsSkuVOs ?? []
  if (modes.length === 0) throw new Error('nothing on sale')
  return modes
}

interface WashModesFor {
  /** Absent until the machine is known to take orders. */
  deviceNo?: string
  /** Members have prices of their own. */
  userId?: Id
  /** Empty until one has been read: some stations price by it. */
  plate?: string
  /** Gives the modes prices or an order of their own. */
  arrange?: (modes: WashMode[]) => WashMode[] | Promise<WashMode[]>
}

/** What the machine sells. While `settled` is false a price may still change, and nothing is sold. */
export function useWashModes({ deviceNo, userId, plate = '', arrange = modes => modes }: WashModesFor) {
  const { reload, ...modes } = useLoad(deviceNo && `${deviceNo} ${userId}`, async () =>
    arrange(await inTime(loadModes(deviceNo as string, plate))),
  )
  useEffect(() => {
    if (plate) reload()
  }, [plate, reload])
  return { ...modes, reload }
}
