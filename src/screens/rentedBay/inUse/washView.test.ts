/*
 * Checks bayWashView with plain device data: the states of the steps, the button and reset offered
 * for each work status, and the view during a reset.
 */
import { expect, it } from 'vitest'
import type { IBayDevice, IBayMode } from '@/api/bay'
import { bayWashView } from './washView'

/**
 * The ids 10 to 13 are numbers here, while the device names its steps as text.
 */
const steps = (['4', '1', '3', '2'] as const).map((stepType, index) => ({ id: 10 + index, stepType }))
/**
 * Only the second mode has the status that counts as running, so the first must be passed over.
 */
const modes: IBayMode[] = [
  { id: 1, modeName: '快速洗', modeIcon: '', modeUseStatus: 1, steps: [] },
  { id: 2, modeName: '标准洗', modeIcon: '', modeUseStatus: 2, steps },
]
const view = (device: Partial<IBayDevice>, isResetting = false) =>
  bayWashView({ state: device as IBayDevice }, modes, isResetting)

it('follows the steps of the running mode by ids that come as text', () => {
  const { mode, steps, nextStep } = view({ workStatus: '2', stepStatus: '12', customStep: '11' })
  expect(mode?.id).toBe(2)
  // Step 12 runs. Step 11 lies before it but was chosen, so it reads 'next' and not 'done'; 10 is
  // done and 13 still open.
  expect(steps.map(({ label, state }) => `${label} ${state}`)).toEqual([
    '检测 done',
    '泡沫 next',
    '等待 running',
    '冲洗 open',
  ])
  expect(steps[2].waitsForDriver).toBe(true)
  expect(nextStep).toBe('泡沫')
})

// No row names a current step, so the first step counts as running and a wash still shows all
// four.
it.each<{ state: string; device: IBayDevice; button?: string; reset?: string; steps: number }>([
  { state: 'offline', device: { workStatus: '0' }, button: undefined, reset: undefined, steps: 0 },
  { state: 'ready', device: { workStatus: '1' }, button: undefined, reset: undefined, steps: 0 },
  { state: 'running', device: { workStatus: '2' }, button: '2', reset: 'off', steps: 4 },
  { state: 'paused', device: { workStatus: '4' }, button: '1', reset: 'ready', steps: 4 },
  { state: 'away from its place', device: { workStatus: '3' }, button: '4', reset: undefined, steps: 0 },
  {
    state: 'driven by hand',
    device: { workStatus: '2', manualControl: true },
    button: undefined,
    reset: undefined,
    steps: 0,
  },
])('a bay that is $state takes the command $button', ({ device, button, reset, steps }) => {
  const seen = view(device)
  expect([seen.button?.command, seen.reset, seen.steps.length]).toEqual([button, reset, steps])
})

// The same status without a reset gives no steps and no reset state, as the table above shows.
it('shows a reset until the machine is back in its place', () => {
  expect(view({ workStatus: '3' }, true)).toMatchObject({ reset: 'busy', steps: { length: 4 } })
})
