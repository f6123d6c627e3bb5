/*
 * Derives what the guided wash shows from the arm's reported state, the loaded modes and whether a
 * reset is under way. It is a pure function: the work status picks the main button, and the id of
 * the running step finds the mode, from which progress, tip and next step follow. States without a
 * button return early with no steps and with -1 for both places.
 */
import type { InBayMode, InBayState, InBayStep } from '@/api/inBayMachines'
import { type Id, sameId } from '@/api/records'
import { ArmStep, ArmWork } from '@/constants/machine'
import { nameOfStep } from '@/machine/state/arm'
import { Operation } from '../shared/steering'

interface BayButton {
  text: string
  look: 'halt' | 'quiet' | 'green'
  operation: Operation
}

const buttons: Record<string, BayButton | undefined> = {
  [ArmWork.washing]: { text: '暂停', look: 'halt', operation: Operation.pause },
  [ArmWork.stopped]: { text: '复位', look: 'quiet', operation: Operation.resume },
  [ArmWork.paused]: { text: '继续', look: 'green', operation: Operation.goOn },
}
const resetting: BayButton = { text: '复位中', look: 'quiet', operation: Operation.resume }

/**
 * Gives -1 when the id is missing from the steps; the callers rely on that to tell a match from
 * none.
 */
const placeOf = (steps: InBayStep[], id?: Id) => steps.findIndex(step => sameId(step.id, id))

interface BayView {
  canStart: boolean
  mode?: InBayMode
  button?: BayButton
  /** A reset gives up a paused mode; while the arm moves, its button is off. */
  reset?: 'off' | 'on'
  steps: { id: Id; stepText: string }[]
  active: number
  queued: number
  tip?: string
  next?: string
}

interface Bay {
  state?: Partial<InBayState>
  isUnknown?: boolean
  modes: InBayMode[]
  isResetting: boolean
}

export function bayView({ state = {}, isUnknown, modes, isResetting }: Bay): BayView {
  const { workStatus: work = '', stepStatus, customStep } = state
  // Unusable counts too, so that a try brings the service's own reason.
  const canStart = work === ArmWork.ready || work === ArmWork.unusable
  // an arm whose state is unknown may be moving, so it can be paused
  if (isUnknown) return { canStart, button: buttons[ArmWork.washing], steps: [], active: -1, queued: -1 }
  const button = buttons[work]
  if (!button) return { canStart, steps: [], active: -1, queued: -1 }

  // The state names no mode, only a step, so the first mode that contains the step is taken as the
  // running one.
  const mode = modes.find(({ steps }) => placeOf(steps, stepStatus) >= 0)
  const steps = mode?.steps ?? []
  // Without a matching mode the list is empty and this is 0, not -1; steps[0] is then undefined
  // and gives no tip.
  const active = Math.max(0, placeOf(steps, stepStatus))
  const queued = customStep ? placeOf(steps, customStep) : -1
  const nameAt = (place: number) => nameOfStep(steps[place] ?? {})
  // A stopped arm has the reset as its main button, so it gets no second one, and its steps are
  // hidden until the reset is under way.
  const stands = work === ArmWork.stopped
  return {
    canStart,
    mode,
    button: isResetting ? resetting : button,
    reset: stands || isResetting ? undefined : work === ArmWork.paused ? 'on' : 'off',
    steps: stands && !isResetting ? [] : steps.map(({ id }, place) => ({ id, stepText: nameAt(place) })),
    active,
    queued,
    tip: steps[active]?.stepType === ArmStep.scrub ? '等待您的擦洗' : undefined,
    next: stands ? undefined : nameAt(queued),
  }
}
