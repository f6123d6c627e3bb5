import { MachineEntry } from '@/machine/arrival/MachineEntry'
import { SureScreen } from './SureScreen'

/** The order of a wash under a gantry, once the car stands there. */
const WashSurePage = () => <MachineEntry>{entry => <SureScreen {...entry} />}</MachineEntry>

export default WashSurePage
