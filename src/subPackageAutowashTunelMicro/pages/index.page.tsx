/*
 * Renders the page a driver reaches by scanning a tunnel: it takes factoryId from the page
 * parameters, loads the station with it and hands both to useTunnelWash, whose result feeds the
 * steps and overlays. A missing id, a failed load or a failed login replaces the whole page, and
 * until the station is there only a progress ring shows. After that WashStep chooses what fills
 * the page, while voice, start progress, safety reminder and oversize notice stay mounted beside
 * it whichever step is showing.
 */
import { StateView } from '@/components/parts/StateView'
import type { StationOfMachine } from '@/models/machineStation'
import { gotoHomePage } from '@/models/pageFunctions'
import { usePageParams } from '@/platform/page'
import { OversizeNotice } from '@/wash/machineWash/OversizeNotice'
import { SafetyRemindPopup } from '@/wash/machineWash/SafetyRemindPopup'
import { StartFailPanel } from '@/wash/machineWash/StartFailPanel'
import { StartProgress } from '@/wash/machineWash/StartProgress'
import { useMachineStation } from '@/wash/machineWash/useMachineStation'
import { VoicePrompts } from '@/wash/machineWash/VoicePrompts'
import { TunnelOrderStep } from '../order/TunnelOrderStep'
import { TunnelParkGuideStep } from '../park/TunnelParkGuideStep'
import { tunnelPage } from '../tunnelPage'
import { useTunnelWash } from '../useTunnelWash'
import styles from './tunnel.module.css'

const back = { text: '返回首页', run: () => gotoHomePage() }

/** Where a driver lands after scanning the code of a tunnel. */
export default function TunnelWashPage() {
  // A missing id becomes an empty string, so the hooks below still run in the same order on each
  // render; the return for it may only come after them.
  const { factoryId = '', source } = usePageParams()
  const { station, failed, reload } = useMachineStation(factoryId)
  const wash = useTunnelWash({ deviceNo: factoryId, station, isFromPartner: !!source })
  const { machine, login, isKnown } = wash

  if (!factoryId) return <StateView cause="notFound" title="站点信息获取异常，请重新扫码！" back={back} />
  if (failed) {
    const action = { text: '重试', run: reload }
    return <StateView cause="offline" title="数据获取异常，请重新扫码尝试" action={action} back={back} />
  }
  // A failed login blocks the page only while isKnown is false, so a later failure doesn't take a
  // wash off the screen.
  if (login.failed && !isKnown)
    return (
      <StateView cause="offline" title="网络异常，请重试" action={{ text: '重试', run: login.reload }} back={back} />
    )
  if (!station) return <div className="ring" role="progressbar" aria-label="获取站点信息..." />
  return (
    <div className={styles.page}>
      <VoicePrompts deviceNo={factoryId} code={machine.statusCode} isSilent={wash.purchase.busy} />
      <WashStep station={station} wash={wash} />
      <StartProgress purchase={wash.purchase} />
      <SafetyRemindPopup {...wash.safety.popup} washPage={tunnelPage(station)} />
      <OversizeNotice statusCode={machine.statusCode} station={station} />
    </div>
  )
}

function WashStep({ station, wash }: { station: StationOfMachine; wash: ReturnType<typeof useTunnelWash> }) {
  const { purchase, machine } = wash
  // The failure is looked at before isOrdering, so it covers both the parking guide and the order
  // step until purchase.failure is empty again.
  if (purchase.failure)
    return (
      <StartFailPanel
        {...purchase.failure}
        statusCode={machine.statusCode}
        station={station}
        onRestart={purchase.restart}
      />
    )
  if (!wash.isOrdering) return <TunnelParkGuideStep station={station} machine={machine} onParked={wash.park} />
  return (
    <TunnelOrderStep station={station} order={wash.order} sheet={wash.sheet} onOpen={wash.open} onLogIn={wash.logIn} />
  )
}
