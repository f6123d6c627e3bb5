/*
 * Works out what the driver sees and may press from the arm's state, the modes and a running
 * reset. The work status picks the control button; without one, the view is empty. Otherwise the
 * running mode is looked up and stepsOf gives each of its steps a state. Nothing is stored, so
 * equal input gives an equal view.
 */
import type { IBayDevice, IBayMode } from '@/api/bay'
import { type Id, sameId } from '@/api/records'
import { ArmStep, ArmWork } from '@/constants/machine'
import { nameOfStep } from '@/machine/state/arm'

const RUNNING = 2

export interface BayStep {
  id: Id
  label: string
  state: 'done' | 'running' | 'next' | 'open'
  waitsForDriver: boolean
}

export interface ControlButton {
  label: string
  look: 'green' | 'halt' | 'quiet'
  /** The service's code for the command. */
  command: '1' | '2' | '4'
}

const buttons: Record<string, ControlButton | undefined> = {
  [ArmWork.washing]: { label: '暂停', look: 'halt', command: '2' },
  [ArmWork.stopped]: { label: '复位', look: 'quiet', command: '4' },
  [ArmWork.paused]: { label: '继续', look: 'green', command: '1' },
}

interface BayWashView {
  mode?: IBayMode
  steps: BayStep[]
  nextStep?: string
  button?: ControlButton
  reset?: 'ready' | 'off' | 'busy'
}

function stepsOf(mode: IBayMode | undefined, { stepStatus, customStep }: IBayDevice): BayStep[] {
  const steps = mode?.steps ?? []
  // findIndex gives -1 when no step matches, and this lifts it to 0, so the first step counts as
  // running.
  const running = Math.max(
    0,
    steps.findIndex(({ id }) => sameId(id, stepStatus)),
  )
  // The order of the tests matters: running beats chosen, and chosen beats done, so a step already
  // passed can be next again.
  return steps.map(({ id, stepType }, index) => ({
    id,
    label: nameOfStep({ stepType }),
    state: index === running ? 'running' : sameId(id, customStep) ? 'next' : index < running ? 'done' : 'open',
    waitsForDriver: index === running && stepType === ArmStep.scrub,
  }))
}

interface BayArm {
  state?: IBayDevice
  isUnknown?: boolean
}

export function bayWashView({ state, isUnknown }: BayArm, modes: IBayMode[], isResetting: boolean): BayWashView {
  // an arm whose state is unknown may be moving, so it can be paused
  if (isUnknown) return { steps: [], button: buttons[ArmWork.washing] }
  const work = state?.workStatus
  const button = buttons[work ?? '']
  // there is nothing to steer, or somebody at the station steers the arm
  if (!state || !button || state.manualControl) return { steps: [] }
  const mode = modes.find(({ modeUseStatus }) => modeUseStatus === RUNNING)
  // A stopped arm shows steps only while a reset brings it back.
  const steps = work !== ArmWork.stopped || isResetting ? stepsOf(mode, state) : []
  // A stopped arm has no entry, because its control button is the reset.
  const resets = { [ArmWork.washing]: 'off', [ArmWork.paused]: 'ready' } as const
  return {
    mode,
    steps,
    nextStep: work === ArmWork.stopped ? undefined : steps.find(({ state }) => state === 'next')?.label,
    button,
    reset: isResetting ? 'busy' : resets[work as keyof typeof resets],
  }
}
