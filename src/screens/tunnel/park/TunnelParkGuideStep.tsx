/*
 * Guides the driver until the car is parked. One machine status feeds the text, the picture and
 * the button, so the three can't contradict each other. Moving on takes two conditions: the
 * machine must report the car as parked, and the position check must agree when the button is
 * pressed.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { MACHINE_CODE } from '@/constants/machine'
import { usePositionCheck } from '@/machine/arrival/usePositionCheck'
import { VulnerableTip } from '@/machine/car/VulnerableTip'
import { Clauses } from '@/machine/guide/Clauses'
import type { MachineStatus } from '@/machine/state/machineStatus'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { tunnelPage } from '../tunnelPage'
import { guideText } from './guideText'
import styles from './park.module.css'
import { TunnelCarPosition } from './TunnelCarPosition'

interface TunnelParkGuideStepProps {
  station: StationOfMachine
  machine: MachineStatus
  /** Also called if the driver only confirms that they are at the station. */
  onParked: () => void
}

export function TunnelParkGuideStep({ station, machine, onParked }: TunnelParkGuideStepProps) {
  const { statusCode } = machine
  // The hook gets the same callback as the button, so a driver who vouches for the position goes
  // on without a second press of it.
  const position = usePositionCheck({ station, vouchedReason: '隧道机定位超时，继续洗车', onVouched: onParked })
  // Any other code, or none at all, keeps the button disabled. CODE_ERROR also brings up the
  // button that calls the station.
  const isParked = statusCode === MACHINE_CODE.CODE_STOP
  const { title, detail, isNote } = guideText(machine)
  return (
    <>
      <div className={`scrolls ${styles.body}`}>
        <div className={`${styles.guide} ${isParked ? styles.ready : ''}`} role="status">
          <h2 className={isNote ? styles.note : undefined}>
            <Clauses text={title} />
          </h2>
          {detail && <p>{detail}</p>}
        </div>
        <TunnelCarPosition statusCode={statusCode} />
        <VulnerableTip {...tunnelPage(station)} />
      </div>
      <FootBar>
        {statusCode === MACHINE_CODE.CODE_ERROR && <Button onClick={() => callStation(station)}>联系客服</Button>}
        <Button disabled={!isParked} onClick={() => position.isHere() && onParked()}>
          下一步
        </Button>
      </FootBar>
    </>
  )
}
