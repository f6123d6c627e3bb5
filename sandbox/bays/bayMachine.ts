/*
 * Simulates the washing machine of one bay as a single shared state. Commands check the state and
 * change it, the clock moves a running mode through its steps, and each change is told to whoever
 * listens. A reset takes time and ends in a message of its own. The desk and the area wash use the
 * same state, so a running reset or mode can be cut short from there.
 */
import { ArmWork } from '../../src/constants/machine'
import type { Clock } from '../service/clock'
import { SiteRefusal } from '../service/siteEnvelope'
import { type BayMode, bayModes } from './bayModes'

const STEP_SECONDS = 60
const RESET_SECONDS = 6

export const faults: Record<string, { text: string; work: ArmWork }> = {
  1001: { text: '检测到障碍', work: ArmWork.paused },
  1004: { text: '洗车臂受阻', work: ArmWork.stopped },
  1007: { text: '急停', work: ArmWork.stopped },
  1003: { text: '设备故障', work: ArmWork.stopped },
  1024: { text: '水压异常', work: ArmWork.paused },
  1017: { text: '需要先复位', work: ArmWork.stopped },
}
const RESET_DONE = '1010'
const RESET_FAILED = '1018'

export function createBayMachine(clock: Clock, tell: (message: string | object) => void) {
  const state = {
    work: ArmWork.ready as ArmWork,
    mode: undefined as BayMode | undefined,
    step: 0,
    left: 0,
    next: undefined as number | undefined,
    isResetting: false,
    failsReset: false,
    /** Somebody at the bay controls the machine by hand. */
    isManual: false,
  }
  // Writing to the state directly tells nobody, which suits the countdown below but not a change
  // that pages must show.
  function change(news: Partial<typeof state>) {
    Object.assign(state, news)
    tell('1')
  }
  // Step and remaining seconds stay as they are, since a new start sets both.
  const rest = () => change({ work: ArmWork.ready, mode: undefined, next: undefined, isResetting: false })

  clock.washing.each(seconds => {
    const { mode, work, next, step } = state
    if (!mode || work !== ArmWork.washing) return
    state.left -= seconds
    if (state.left > 0) return
    // A chosen step wins over the following one. The operator has to be ?? because place 0, the
    // first step, is a valid choice. In a mode of three steps, place 2 is followed by 3, which is
    // past the end, so the machine rests.
    const following = next ?? step + 1
    if (following >= mode.steps.length) rest()
    else change({ step: following, left: STEP_SECONDS, next: undefined })
  })

  // A running reset blocks each command that checks here, whatever the work state is.
  function expect(...allowed: ArmWork[]) {
    if (state.isResetting || !allowed.includes(state.work)) throw new SiteRefusal('设备状态已变化，请稍后再试')
  }

  /** A message tells when the reset has ended. */
  function reset() {
    expect(ArmWork.ready, ArmWork.stopped, ArmWork.paused)
    change({ work: ArmWork.stopped, isResetting: true, isManual: false })
    clock.washing.after(RESET_SECONDS, () => {
      // A fault or a rest during these seconds clears the flag, and then this reset must not
      // finish or report.
      if (!state.isResetting) return
      // The failure holds for one reset. The arm stays stopped, so the message below becomes the
      // failed one.
      if (state.failsReset) change({ isResetting: false, failsReset: false })
      else rest()
      tell({ code: state.work === ArmWork.ready ? RESET_DONE : RESET_FAILED })
    })
  }

  const commands: Record<string, () => void> = {
    1() {
      expect(ArmWork.paused)
      // The remaining seconds were not touched by the pause, so the step goes on where it stood.
      change({ work: ArmWork.washing })
    },
    2() {
      expect(ArmWork.washing)
      change({ work: ArmWork.paused })
    },
    3: reset,
    4: reset,
  }

  return {
    state,
    change,
    rest,
    reset,
    command(code: string) {
      if (!commands[code]) throw new SiteRefusal('不支持的操作')
      commands[code]()
    },
    start(id: unknown) {
      expect(ArmWork.ready)
      const mode = bayModes.find(one => String(one.id) === String(id))
      if (!mode) throw new SiteRefusal('该模式已下线，请重新选择')
      change({ work: ArmWork.washing, mode, step: 0, left: STEP_SECONDS, next: undefined })
    },
    /** "0" withdraws the driver's choice. */
    choose(stepId: unknown) {
      // Works on places, not ids: in mode 701 the step id 7013 gives place 3. With no mode running
      // the place is -1, and a choice other than "0" is refused.
      const place = state.mode?.steps.findIndex(({ id }) => String(id) === String(stepId)) ?? -1
      if (String(stepId) !== '0' && place < 0) throw new SiteRefusal('当前步骤已变化，请重新选择')
      change({ next: place < 0 ? undefined : place })
    },
    fail(code: string) {
      // Ending the reset here also makes its pending timer give up.
      change({ work: faults[code].work, isResetting: false })
      tell({ code })
    },
  }
}
