import { useEffect } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { findMachine } from '../shared/findMachine'
import { UnavailablePage } from '../shared/UnavailablePage'
import { OrderScreen } from './OrderScreen'
import { TimedScreen } from './TimedScreen'

/** Stands until it is known what kind of machine the code belongs to. */
const MachineLookup = () => (
  <>
    <PageHeader title="自助洗车" />
    <div className="ring" role="progressbar" aria-label="正在读取设备信息" />
  </>
)

/** Where a driver lands after scanning an in-bay machine: shows the first screen of its kind. */
export default function WashA0Page() {
  const { deviceNo = '', type } = usePageParams()
  const machine = useLoad(deviceNo || undefined, () => findMachine(deviceNo))
  const variant = machine.data?.variant

  useEffect(() => {
    if (variant === A0Variant.guided) redirectTo(pages.inBay.parking({ deviceNo, type: type || undefined }))
  }, [variant, deviceNo, type])

  if (!deviceNo) return <UnavailablePage title="提示" subTitle="站点信息获取异常，请重新扫码！" />
  if (machine.failed && !variant)
    return <UnavailablePage title="提示" subTitle="数据获取异常，请重新扫码尝试" retry={machine.reload} />
  if (variant === A0Variant.timed)
    return <TimedScreen deviceNo={deviceNo} station={machine.data?.station} isBack={type === 'webView'} />
  if (variant === A0Variant.robot) return <OrderScreen deviceNo={deviceNo} station={machine.data?.station} />
  return <MachineLookup />
}
