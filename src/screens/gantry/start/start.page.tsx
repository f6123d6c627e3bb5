/*
 * Puts the start screen behind `MachineEntry`, which supplies its props and gets `insteadOf` to
 * choose a replacement.
 */
import { MachineEntry } from '@/machine/arrival/MachineEntry'
import { insteadOf } from './insteadOf'
import { StartScreen } from './StartScreen'

const StartServicePage = () => <MachineEntry insteadOf={insteadOf}>{entry => <StartScreen {...entry} />}</MachineEntry>

export default StartServicePage
