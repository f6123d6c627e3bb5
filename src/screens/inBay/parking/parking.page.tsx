/*
 * Page for a guided bay, which shows the parking advice above the pay bar. The driver picks no
 * minutes here: the order takes the preset time and the plate found for the station.
 */
import { PayBar } from '@/buying/discounts/PayBar'
import { OfflineA0View } from '@/machine/arrival/OfflineA0View'
import { usePlate } from '@/machine/car/usePlate'
import { usePageParams, usePageTitle } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { type BayTime, within } from '../shared/bayGoods'
import { ConsentSheet } from '../shared/ConsentSheet'
import { useBayReady } from '../shared/useBayReady'
import { useInBayMachine } from '../shared/useInBayMachine'
import { ParkingGuide } from './ParkingGuide'

export default function WashA02Page() {
  const { deviceNo = '', type } = usePageParams()
  const machine = useInBayMachine(deviceNo)
  const { station } = machine
  usePageTitle(station?.name)
  // This closure reads plate, which is declared further down, so it may only be called once the
  // render has passed that line. A call during useBayReady itself would throw.
  const choose = (time: BayTime) => ({ carNo: plate, carType: '', minutes: within(time, time.preset) })
  const ready = useBayReady({ deviceNo, variant: A0Variant.guided, station, isBack: type === 'webView', choose })
  // Depends on the result of useBayReady, hence the order of the hooks; no station is passed until
  // a user id is there.
  const { plate } = usePlate(ready.userId ? ready.station : undefined)

  if (!deviceNo) return <OfflineA0View title="提示" subTitle="站点信息获取异常，请重新扫码！" />
  if (machine.failed) return <OfflineA0View title="提示" subTitle="数据获取异常，请重新扫码尝试" load={machine} />
  if (ready.notice) return <OfflineA0View {...ready.notice} />
  return (
    <div className="column">
      <ParkingGuide />
      <PayBar button={ready.button} onPress={ready.press} />
      <ConsentSheet {...ready.consent} />
    </div>
  )
}
