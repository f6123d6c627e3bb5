/*
 * Lays out the start screen from the one object that `useGantryStart` returns. `step.isReading`
 * swaps the upper part and the footer together: parking guide with modes, or safety checklist with
 * its own button. Both footers get the same `start`, because a second call of the hook would have
 * its own state and its own watches on the machine.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { OversizeNotice } from '@/machine/car/OversizeNotice'
import { VoicePrompts } from '@/machine/state/VoicePrompts'
import type { StationOfMachine } from '@/models/machineStation'
import type { Driver } from '@/models/useDriver'
import { showToast } from '@/platform/dialogs'
import { usePageTitle } from '@/platform/page'
import { SafetyChecklist } from '../shared/SafetyChecklist'
import { ModeFooter } from './ModeFooter'
import { ParkGuide } from './ParkGuide'
import styles from './start.module.css'
import { type GantryStart, useGantryStart } from './useGantryStart'

/**
 * Compared with the part of `inOutType` before the first comma: "0,1" is a turned bay, "1,0"
 * isn't, and neither is a station without the value.
 */
const TURNED = '0'

interface StartScreenProps {
  driver: Driver
  station: StationOfMachine
}

export function StartScreen({ driver, station }: StartScreenProps) {
  const start = useGantryStart({ driver, station })
  usePageTitle(station.name)
  const { view, machine, doors, step } = start
  const { deviceNo, inOutType } = station.factoryDevice
  return (
    <div className={styles.screen}>
      <div className={styles.body}>
        <VoicePrompts deviceNo={deviceNo} code={machine.statusCode} />
        {step.isReading ? (
          <SafetyChecklist isKnown={step.isKnown} onSwitchKnown={step.switchKnown} />
        ) : (
          <ParkGuide
            title={view.title}
            isTurned={inOutType?.split(',')[0] === TURNED}
            code={machine.statusCode}
            doors={doors}
          />
        )}
      </div>
      {step.isReading ? <ReadFooter start={start} /> : <ModeFooter start={start} />}
      <OversizeNotice statusCode={machine.statusCode} station={station} />
    </div>
  )
}

/** The button checks the car again, because it may have moved while the driver was reading. */
function ReadFooter({ start: { view, step, call } }: { start: GantryStart }) {
  // A ready car finishes the checklist and a machine error calls the station. In any other state
  // the footer's text appears as a toast and the list stays open, so the driver can correct the
  // car and press again.
  function goOn() {
    if (view.isReady) step.finish()
    else if (view.callsService) call()
    else showToast(view.footer)
  }
  return (
    <FootBar>
      <Button onClick={goOn}>下一步</Button>
    </FootBar>
  )
}
