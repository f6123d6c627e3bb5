import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getFactoryGoodsListAPI, getMicroInsideAutoNoWashFlagApi } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import type { WashMode } from '@/models/washMode'
import { inShortTime, inTime } from '@/utils/inTime'

/** Kinds of offers that hold for certain plates. */
const BY_PLATE = '2,3'

async function loadModes(deviceNo: string, autoBrand?: string): Promise<WashMode[]> {
  const goods = await dataOf(getFactoryGoodsListAPI({ deviceNo, autoBrand }))
  const modes = goods?.goodsSkuVOs ?? []
  if (modes.length === 0) throw new Error('nothing on sale')
  return modes
}

/**
 * The plate, where the machine has offers for some; undefined elsewhere. That is found out while the camera looks, and
 * nothing is settled before it is known.
 */
function usePricedPlate(deviceNo?: string, plate?: string) {
  const offer = useLoad(plate === undefined ? undefined : deviceNo, () =>
    inShortTime(dataOf(getMicroInsideAutoNoWashFlagApi({ deviceNo: deviceNo as string, types: BY_PLATE }))),
  )
  return { priced: (offer.data && plate) || undefined, settled: !plate || offer.settled }
}

interface WashModesFor {
  /** Absent until the machine is known to take orders. */
  deviceNo?: string
  /** Members have prices of their own. */
  userId?: Id
  /** Empty until one has been read: some stations price by it. Absent where no car is looked at. */
  plate?: string
  /** Gives the modes prices or an order of their own, once they are there. */
  arrange?: (modes: Promise<WashMode[]>) => Promise<WashMode[]>
}

/** What the machine sells. While `settled` is false a price may still change, and nothing is sold. */
export function useWashModes({ deviceNo, userId, plate, arrange = modes => modes }: WashModesFor) {
  const { priced, settled } = usePricedPlate(deviceNo, plate)
  const { data, reload, ...modes } = useLoad(deviceNo && `${deviceNo} ${userId}`, async () => ({
    sold: await arrange(inTime(loadModes(deviceNo as string, priced))),
    priced,
  }))
  const isOutdated = modes.settled && !modes.failed && data?.priced !== priced
  useEffect(() => {
    if (isOutdated) reload()
  }, [isOutdated, reload])
  return { ...modes, data: data?.sold, settled: settled && modes.settled && !isOutdated, reload }
}
