import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getFactoryGoodsListAPI, getMicroInsideAutoNoWashFlagApi } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import type { WashMode } from '@/models/washMode'
import { inShortTime } from '@/utils/inTime'

/** The service's numbers for special offers that only some plates get. */
const BY_PLATE = '2,3'

async function loadModes(deviceNo: string, autoBrand?: string): Promise<WashMode[]> {
  const goods = await dataOf(getFactoryGoodsListAPI({ deviceNo, autoBrand }))
  const modes = goods?.goodsSkuVOs ?? []
  if (modes.length === 0) throw new Error('nothing on sale')
  return modes
}

function usePricedPlate(deviceNo?: string, plate?: string) {
  const offer = useLoad(plate === undefined ? undefined : deviceNo, () =>
    inShortTime(dataOf(getMicroInsideAutoNoWashFlagApi({ deviceNo: deviceNo as string, types: BY_PLATE }))),
  )
  useRetry(offer.failed, offer.reload)
  return { priced: (offer.data && plate) || undefined, settled: !plate || offer.settled }
}

interface WashModesFor {
  deviceNo?: string
  userId?: Id
  /** Empty if no plate was read; undefined on pages that don't look at the car. */
  plate?: string
}

/** While `settled` is false, a price may still change, and nothing is sold. */
export function useWashModes({ deviceNo, userId, plate }: WashModesFor) {
  const { priced, settled } = usePricedPlate(deviceNo, plate)
  const { data, reload, ...modes } = useLoad(deviceNo && `${deviceNo} ${userId}`, async () => ({
    sold: await loadModes(deviceNo as string, priced),
    priced,
  }))
  useRetry(modes.failed, reload)
  const isOutdated = modes.settled && !modes.failed && data?.priced !== priced
  useEffect(() => {
    if (isOutdated) reload()
  }, [isOutdated, reload])
  return { ...modes, data: data?.sold, settled: settled && modes.settled && !isOutdated, reload }
}
