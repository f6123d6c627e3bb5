import { MachineEntry } from '@/wash/machineWash/MachineEntry'
import { insteadOf } from '../start/insteadOf'
import { StartScreen } from '../start/StartScreen'

/** Where a driver lands after scanning the code of a gantry. */
const StartServicePage = () => <MachineEntry insteadOf={insteadOf}>{entry => <StartScreen {...entry} />}</MachineEntry>

export default StartServicePage
