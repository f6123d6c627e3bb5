/*
 * Shows the order screen for the machine that MachineEntry hands over.
 */
import { MachineEntry } from '@/machine/arrival/MachineEntry'
import { SureScreen } from './SureScreen'

const WashSurePage = () => <MachineEntry>{entry => <SureScreen {...entry} />}</MachineEntry>

export default WashSurePage
