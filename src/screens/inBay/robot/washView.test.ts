/*
 * Checks the functions that turn raw robot states, seconds and pushed messages into what the
 * driver sees. Most cases run through washView with a short list of steps, and each overrides just
 * the fields it is about. The rest cover the clock, the dialogs and the merging of tool states.
 */
import { expect, it } from 'vitest'
import { dialogAfter } from './ServiceDialog'
import { isNews, toolStatus } from './tools'
import { clockText, washView } from './washView'

const step = (stepType: string, stepText: string, nextText = '', imgGif = '/next.svg') => ({
  id: stepType,
  stepType,
  stepText,
  nextText,
  imgGif,
})
/**
 * Type 5 has a next text but an empty animation, and type 7 has no next text, so neither may
 * announce what follows. Type 7 is also the step that a finished wash marks.
 */
const steps = [step('4', '扫描', '预洗'), step('5', '预洗', '泡沫', ''), step('7', '完成')]
const usual = { steps, hasWashed: true, byHand: false }

it.each([
  {
    robot: { hasWashed: false, workStatus: '1', stepStatus: '7' },
    headline: '准备就绪',
    button: '启动',
    on: undefined,
  },
  { robot: { workStatus: '1', stepStatus: '7' }, headline: '洗车完成', button: '再洗', on: '完成' },
  { robot: { workStatus: '2', stepStatus: '4' }, headline: '扫描中', button: '暂停', on: '扫描', next: '预洗' },
  // a next step without an animation isn't shown
  { robot: { workStatus: '2', stepStatus: '5' }, headline: '预洗中', button: '暂停', on: '预洗' },
  { robot: { workStatus: '2', stepStatus: '9' }, headline: '洗车中', button: '暂停', on: undefined },
  { robot: { workStatus: '2', stepStatus: '4', steps: undefined }, headline: '洗车中', button: '暂停', on: undefined },
  { robot: { workStatus: '4', stepStatus: '4' }, headline: '已暂停', button: '继续', on: '扫描', next: '预洗' },
  { robot: { workStatus: '3', stepStatus: '5' }, headline: '已停下', button: undefined, on: '预洗' },
  { robot: { workStatus: '0', stepStatus: '5' }, headline: '机器人不可用', button: undefined, on: '预洗' },
  { robot: { byHand: true, workStatus: '1' }, headline: '其他工具使用中', button: undefined, on: undefined },
  { robot: { byHand: true, workStatus: '2', stepStatus: '5' }, headline: '预洗中', button: '暂停', on: '预洗' },
  { robot: {}, headline: undefined, button: undefined, on: undefined },
  { robot: { isUnknown: true, byHand: true }, headline: '状态未知', button: '暂停', on: undefined },
])('$robot reads $headline, and the driver can tap $button', ({ robot, headline, button, on, next }) => {
  // The case is spread last, so an explicit undefined, as for steps, replaces the usual value.
  const view = washView({ ...usual, ...robot })
  expect(view.headline).toBe(headline)
  // Compares the first two characters, so 再洗一次 is expected as 再洗. A button without an operation
  // counts as none, which is why a stopped robot expects undefined although its button has a
  // title.
  expect(view.button?.operation && view.button.title.slice(0, 2)).toBe(button)
  // No running step means index -1, and reading that from the list gives undefined, the same as
  // the expected value.
  expect([steps[view.active]?.stepText, view.next?.nextText]).toEqual([on, next])
})

it.each([
  { seconds: 65.2, text: '01:05' },
  { seconds: 6000, text: '100:00' },
  { seconds: undefined, text: '--:--' },
  { seconds: 0, isUsedUp: true, text: '00:00:00' },
])('$seconds s read $text', ({ seconds, isUsedUp = false, text }) => {
  // 65.2 seconds are 1 whole minute and 5.2 seconds, cut to 01:05. Minutes aren't turned into
  // hours, so 6000 seconds read 100:00, while used-up time has a form of its own.
  expect(clockText(seconds, isUsedUp)).toBe(text)
})

it('brings and takes dialogs as the robot changes, but never the one that ends the order', () => {
  expect(dialogAfter('0', 'openDust')).toBe('errorDevice')
  expect(dialogAfter('2', 'errorDevice')).toBeUndefined()
  // The start dialog goes once the robot washes, but stays while it is still ready, as the next
  // case shows.
  expect(dialogAfter('2', 'openDevice')).toBeUndefined()
  expect(dialogAfter('1', 'openDevice')).toBe('openDevice')
  expect(dialogAfter('0', 'closeOrder')).toBe('closeOrder')
})

it('reads on for the robot’s own messages and its tools, whatever else is sent', () => {
  // The first two count as news. The others, among them JSON null, a broken object and an empty
  // text, must be turned down without throwing.
  const messages = ['1', '{"key":"rx_single_step_pre","val":"1"}', '{"key":"other"}', '2', 'null', '{', '']
  expect(messages.filter(isNews)).toEqual(messages.slice(0, 2))
})

it('keeps the state of a tool that a read says nothing of', () => {
  const known = { dust: true, foam: true, water: false }
  // A reported false must win over a known true, whereas an undefined or absent point must not.
  expect(toolStatus({ rx_dedusting_start: false, rx_single_step_bubble: undefined }, known)).toEqual({
    ...known,
    dust: false,
  })
})
