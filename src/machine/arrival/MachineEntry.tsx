import type { ReactNode } from 'react'
import { StateView } from '@/components/parts/StateView'
import { gotoHomePage } from '@/models/homePage'
import type { StationOfMachine } from '@/models/machineStation'
import { type Driver, useDriver } from '@/models/useDriver'
import { usePageParams } from '@/platform/page'
import { useMachineStation } from './useMachineStation'

interface MachineEntryProps {
  /** Names the web page that stands in for a machine that takes no orders. */
  insteadOf?: (station: StationOfMachine) => string | undefined
  /** Follows the page that was opened by the machine's code. */
  isSecondPage?: boolean
  /** What to say of an address without a machine. */
  unnamed?: string
  children: (entry: { station: StationOfMachine; driver: Driver }) => ReactNode
}

const back = { text: '返回首页', run: () => gotoHomePage() }

const UNKNOWN = '数据获取异常，请重新扫码尝试'

/** Stands until the page knows the station of the machine that its address names, and who holds the phone. */
export function MachineEntry({ insteadOf, isSecondPage, unnamed = UNKNOWN, children }: MachineEntryProps) {
  const { factoryId = '' } = usePageParams()
  const { station, failed, reload } = useMachineStation(factoryId, insteadOf, isSecondPage)
  const driver = useDriver()
  const { login, isKnown } = driver

  if (!factoryId) return <StateView cause="notFound" title={unnamed} back={back} />
  if (failed) return <StateView cause="offline" title={UNKNOWN} retry={reload} back={back} />
  if (login.failed && !isKnown)
    return <StateView cause="offline" title="网络异常，请重试" retry={login.reload} back={back} />
  if (!station) return <div className="ring" role="progressbar" aria-label="获取站点信息..." />
  return children({ station, driver })
}
