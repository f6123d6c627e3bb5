import type { IBayMode } from '../../src/api/bay'

/** Kinds of step, as the service numbers them. */
const Step = { foam: '1', rinse: '2', scrub: '3', look: '4', soak: '5' } as const

export interface BayMode extends Omit<IBayMode, 'modeUseStatus'> {
  id: number
}

const mode = (id: number, modeName: string, modeIcon: string, ...types: string[]): BayMode => ({
  id,
  modeName,
  modeIcon,
  // ids come as numbers here and as text in the state of the bay
  steps: types.map((stepType, index) => ({ id: id * 10 + index, stepType })),
})

/** What a bay can do by itself. */
export const bayModes = [
  mode(701, '标准洗', 'bayStandard', Step.look, Step.soak, Step.foam, Step.scrub, Step.rinse),
  mode(702, '快速洗', 'bayQuick', Step.soak, Step.foam, Step.rinse),
  mode(703, '精致洗', 'bayFine', Step.look, Step.soak, Step.foam, Step.scrub, Step.rinse, Step.foam, Step.rinse),
  mode(704, '清水冲', 'bayRinse', Step.rinse),
]
