/*
 * Finds the station and the driver for a page opened with a `factoryId`, and calls `children` only
 * once there is a station to hand over. Until then it shows an outline, or a state view with a way
 * home. The order of the checks counts: a missing id comes before any failure, and a failure
 * before the outline.
 */
import type { ReactNode } from 'react'
import { failureText } from '@/api/answer'
import { StateView } from '@/components/parts/StateView'
import { gotoHomePage } from '@/models/homePage'
import type { StationOfMachine } from '@/models/machineStation'
import { type Driver, useDriver } from '@/models/useDriver'
import { usePageParams } from '@/platform/page'
import { MachineOutline } from './MachineOutline'
import { useMachineStation } from './useMachineStation'

export interface MachineAtHand {
  station: StationOfMachine
  /** False while the station is only remembered from another page: until then nothing is sold. */
  isCurrent: boolean
  driver: Driver
}

interface MachineEntryProps {
  /** The web page to open instead of this one if the machine takes no orders. */
  insteadOf?: (station: StationOfMachine) => string | undefined
  unnamed?: string
  children: (entry: MachineAtHand) => ReactNode
}

const back = { text: '返回首页', run: () => gotoHomePage() }

const UNKNOWN = '数据获取异常，请重新扫码尝试'

export function MachineEntry({ insteadOf, unnamed = UNKNOWN, children }: MachineEntryProps) {
  const { factoryId = '' } = usePageParams()
  const found = useMachineStation(factoryId, insteadOf)
  const { station, isCurrent } = found
  const driver = useDriver()
  const { login, isKnown } = driver

  // The hooks have to run before this return, since React needs the same hooks in the same order
  // on each render.
  if (!factoryId) return <StateView cause="notFound" title={unnamed} back={back} />
  if (found.failed) return <StateView cause={found} title={failureText(found.failure, UNKNOWN)} back={back} />
  // A failed login stops only a driver who isn't known yet.
  if (login.failed && !isKnown) return <StateView cause={login} title={failureText(login.failure)} back={back} />
  if (!station) return <MachineOutline label="获取站点信息..." />
  // `isCurrent` may still be false here, so `children` must heed it before selling.
  return children({ station, isCurrent, driver })
}
