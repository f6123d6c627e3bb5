/*
 * Entry page of the in-bay wash, which looks the machine up by its device number and picks the
 * screen for its variant. Timed and robot machines are served here, whereas a guided machine is
 * redirected to the parking page. Until the variant is known, the lookup outline is shown.
 */
import { useEffect } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { pages } from '@/constants/pages'
import { MachineOutline } from '@/machine/arrival/MachineOutline'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { UnavailablePage } from '../shared/UnavailablePage'
import { useInBayMachine } from '../shared/useInBayMachine'
import { OrderScreen } from './OrderScreen'
import { TimedScreen } from './TimedScreen'

const MachineLookup = () => (
  <>
    <PageHeader title="Vandrel自助洗车" />
    <MachineOutline label="正在读取设备信息" />
  </>
)

export default function WashA0Page() {
  const { deviceNo = '', type } = usePageParams()
  const machine = useInBayMachine(deviceNo)
  const { station, variant, isCurrent } = machine

  // Navigation is a side effect, so it can't happen during render; MachineLookup fills the page
  // until the redirect takes over. An empty type is dropped from the target's parameters.
  useEffect(() => {
    if (variant === A0Variant.guided) redirectTo(pages.inBay.parking({ deviceNo, type: type || undefined }))
  }, [variant, deviceNo, type])

  // The hooks above have to run on every render, so the early returns start only here.
  if (!deviceNo) return <UnavailablePage title="提示" subTitle="站点信息获取异常，请重新扫码！" />
  if (machine.failed) return <UnavailablePage title="提示" subTitle="数据获取异常，请重新扫码尝试" load={machine} />
  if (variant === A0Variant.timed)
    return <TimedScreen deviceNo={deviceNo} station={station} isBack={type === 'webView'} />
  if (variant === A0Variant.robot) return <OrderScreen deviceNo={deviceNo} station={station} isCurrent={isCurrent} />
  return <MachineLookup />
}
