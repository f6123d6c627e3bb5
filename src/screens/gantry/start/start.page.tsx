import { MachineEntry } from '@/machine/arrival/MachineEntry'
import { insteadOf } from './insteadOf'
import { StartScreen } from './StartScreen'

/** Where a driver lands after scanning the code of a gantry. */
const StartServicePage = () => <MachineEntry insteadOf={insteadOf}>{entry => <StartScreen {...entry} />}</MachineEntry>

export default StartServicePage
