/*
 * Checks bayView against two made-up modes. The table goes through the states of the arm and
 * compares whether a mode can start, the button, the reset and the number of steps; the last test
 * follows the running and the queued step.
 */
import { expect, it } from 'vitest'
import type { InBayMode } from '@/api/inBayMachines'
import { ArmWork } from '@/constants/machine'
import { bayView } from './bayView'

/**
 * Type '1' is an ordinary step here; the waiting step below passes '3' to get the tip for
 * scrubbing.
 */
const step = (id: number, stepName: string, stepType = '1') => ({ id, stepName, stepType })
const modes: InBayMode[] = [
  { id: 1, modeName: '快速冲洗', modeIcon: '', steps: [step(10, '高压冲洗')] },
  {
    id: 2,
    modeName: '标准洗',
    modeIcon: '',
    steps: [step(20, '泡沫喷淋'), step(21, '暂停等待', '3'), step(22, '高压冲洗')],
  },
]

// A row without button, reset or steps expects undefined, undefined and 0. Step '21' belongs to
// the second mode, hence the 3 steps in the rows that show progress.
it.each([
  { state: undefined, starts: false },
  { state: undefined, isUnknown: true, starts: false, button: '暂停' },
  { state: { workStatus: ArmWork.ready, stepStatus: '' }, starts: true },
  // the driver may try, since the service then says why the bay can't be used
  { state: { workStatus: ArmWork.unusable }, starts: true },
  { state: { workStatus: '5' as never, stepStatus: '21' }, starts: false },
  { state: { workStatus: ArmWork.washing, stepStatus: '21' }, starts: false, button: '暂停', reset: 'off', steps: 3 },
  { state: { workStatus: ArmWork.paused, stepStatus: '21' }, starts: false, button: '继续', reset: 'on', steps: 3 },
  { state: { workStatus: ArmWork.stopped, stepStatus: '21' }, starts: false, button: '复位', steps: 0 },
  { state: { workStatus: ArmWork.stopped, stepStatus: '21' }, resets: true, starts: false, button: '复位中', steps: 3 },
])('in $state a mode can be started: $starts, and the button reads $button', ({ state, starts, resets, ...shown }) => {
  const view = bayView({ state, isUnknown: shown.isUnknown, modes, isResetting: !!resets })
  expect(view.canStart).toBe(starts)
  expect([view.button?.text, view.reset, view.steps.length]).toEqual([shown.button, shown.reset, shown.steps ?? 0])
})

// Among the ids 20, 21 and 22 the running '21' is at place 1 and the chosen '20' at place 0, so
// the queued step may lie before the active one.
it('finds the running step, and the one that was chosen to follow it', () => {
  const state = { workStatus: ArmWork.washing, stepStatus: '21', customStep: '20' }
  const view = bayView({ state, modes, isResetting: false })
  expect(view).toMatchObject({ active: 1, queued: 0, tip: '等待您的擦洗', next: '泡沫' })
  expect(view.mode?.modeName).toBe('标准洗')
})
