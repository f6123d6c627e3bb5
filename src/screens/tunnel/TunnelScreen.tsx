/*
 * Draws the page on which a driver parks in a tunnel, orders a wash and follows its start. A
 * single `useTunnelWash` object holds the state, and both the current step and the overlays around
 * it read from that object, so they can't disagree about the machine or the purchase. The voice,
 * the progress, the safety popup and the oversize notice stay mounted throughout; only the step in
 * the middle changes.
 */
import type { MachineAtHand } from '@/machine/arrival/MachineEntry'
import { OversizeNotice } from '@/machine/car/OversizeNotice'
import { SafetyRemindPopup } from '@/machine/car/SafetyRemindPopup'
import { StartFailPanel } from '@/machine/order/StartFailPanel'
import { StartProgress } from '@/machine/order/StartProgress'
import { VoicePrompts } from '@/machine/state/VoicePrompts'
import type { StationOfMachine } from '@/models/machineStation'
import { usePageParams } from '@/platform/page'
import { TunnelOrderStep } from './order/TunnelOrderStep'
import { TunnelParkGuideStep } from './park/TunnelParkGuideStep'
import styles from './tunnel.module.css'
import { tunnelPage } from './tunnelPage'
import { type TunnelWash, useTunnelWash } from './useTunnelWash'

export function TunnelScreen({ station, ...entry }: MachineAtHand) {
  const { source } = usePageParams()
  // A `source` in the page's parameters marks the driver as a partner's; without one
  // `isFromPartner` is false.
  const wash = useTunnelWash({ station, ...entry, isFromPartner: !!source })
  const { machine, purchase, safety } = wash
  // a driver who has to park again before a restart needs the voice again
  const isSilent = purchase.busy && !(purchase.failure && !purchase.waiting)
  return (
    <div className={`column ${styles.page}`}>
      <VoicePrompts deviceNo={station.factoryDevice.deviceNo} code={machine.statusCode} isSilent={isSilent} />
      <WashStep station={station} wash={wash} />
      <StartProgress purchase={purchase} />
      <SafetyRemindPopup {...safety.popup} washPage={tunnelPage(station)} />
      <OversizeNotice statusCode={machine.statusCode} station={station} />
    </div>
  )
}

/**
 * The checks run in this order because a failure has to replace whichever step is showing, even
 * while `isOrdering` is still true. Without a failure, the parking guide stays until the wash says
 * that it is ordering.
 */
function WashStep({ station, wash }: { station: StationOfMachine; wash: TunnelWash }) {
  const { purchase, machine } = wash
  if (purchase.failure)
    return <StartFailPanel {...purchase.failure} machine={machine} station={station} onRestart={purchase.restart} />
  if (!wash.isOrdering) return <TunnelParkGuideStep station={station} machine={machine} onParked={wash.park} />
  return (
    <TunnelOrderStep station={station} order={wash.order} sheet={wash.sheet} onOpen={wash.open} onLogIn={wash.logIn} />
  )
}
