/*
 * Lists the washing modes that the sandbox offers, each with its steps in the order in which the
 * machine runs them.
 */
import type { SentBayMode } from '../../src/api/bay'
import { ArmStep } from '../../src/constants/machine'

export interface BayMode extends Omit<SentBayMode, 'modeUseStatus' | 'steps'> {
  id: number
  steps: { id: number; stepType: ArmStep }[]
}

/**
 * Step ids come from the place, so a step type may occur twice: in mode 703 foam is both 7032 and
 * 7035. An eleventh step of 701 would get 7020, the first id of 702.
 */
const mode = (id: number, modeName: string, modeIcon: string, ...types: ArmStep[]): BayMode => ({
  id,
  modeName,
  modeIcon,
  // the service sends these ids as numbers here, but as text in the state of the bay
  steps: types.map((stepType, index) => ({ id: id * 10 + index, stepType })),
})

export const bayModes = [
  mode(701, '标准洗', 'bayStandard', ArmStep.detection, ArmStep.preWash, ArmStep.foam, ArmStep.scrub, ArmStep.rinse),
  mode(702, '快速洗', 'bayQuick', ArmStep.preWash, ArmStep.foam, ArmStep.rinse),
  mode(
    703,
    '精致洗',
    'bayFine',
    ArmStep.detection,
    ArmStep.preWash,
    ArmStep.foam,
    ArmStep.scrub,
    ArmStep.rinse,
    ArmStep.foam,
    ArmStep.rinse,
  ),
  mode(704, '清水冲', 'bayRinse', ArmStep.rinse),
]
