/*
 * Keeps the open order's machine at hand for the running page. It asks for the station until the
 * store holds the one with this device number, loads the voices once per number, and reads the
 * wash step again and again while washing. Station and voices live in the shared store, which is
 * reset when the page goes.
 */
import { useEffect, useRef } from 'react'
import { dataOf, succeeded } from '@/api/answer'
import { machineWashProcessListAPI } from '@/api/machines'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showModal } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { useReading } from '@/wash/machine/useReading'
import { stepOf } from './washSteps'

const UNTIL_KNOWN = 5000
const STEP = 3000

/** The machine of the open order: its station, its voices and, while it washes, its steps. */
export function useOrderMachine(deviceNo: string | undefined, isWashing: boolean) {
  const { factoryBasicInfo: station, factoryAudioList: voices } = useSelector(
    ({ autowashOrderModel }) => autowashOrderModel,
  )
  // The store may hold another machine's station, which must not be used; compared as text, 3301
  // and '3301' are the same.
  const isKnown = !!station && String(station.factoryDevice?.deviceNo) === String(deviceNo)
  // Lets the notice appear once, although the search itself goes on with the next round.
  const told = useRef(false)

  async function findStation() {
    const { result } = await inTime(
      getDispatch()({ type: 'autowashOrderModel/getMicroFactoryInfo', payload: { deviceNo: deviceNo ?? '' } }),
    )
    if (succeeded(result[0]) || told.current) return
    told.current = true
    showModal({ content: '数据获取异常，请重新扫码尝试', showCancel: false })
  }
  // Null in place of the interval means no polling, so this ends once the station matches.
  usePoll(findStation, deviceNo && !isKnown ? UNTIL_KNOWN : null, { behind: true })
  useEffect(() => {
    if (!deviceNo) return
    getDispatch()({ type: 'autowashOrderModel/getMicroFactoryAudioList', payload: { deviceNo } }).catch(() => undefined)
  }, [deviceNo])
  useEffect(() => () => void getDispatch()({ type: 'autowashOrderModel/reset' }), [])

  // Without a known station there is no box, and so no polling for steps either.
  const box = isKnown ? station.factoryDevice.boxUid : undefined
  const { data: step, read } = useReading(async () =>
    stepOf((await dataOf(machineWashProcessListAPI({ deviceId: box ?? '' }))) ?? []),
  )
  usePoll(read, box && isWashing ? STEP : null, { behind: true })
  return { station: isKnown ? station : undefined, voices, step }
}
