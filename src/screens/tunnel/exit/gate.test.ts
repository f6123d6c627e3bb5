/*
 * Checks how the exit gate's raw points become a reading and how that reading becomes a title, a
 * button and an action. Most cases pass the result of `readExit` straight into `exitView`, so the
 * two are tested as a pair.
 */
import { expect, it } from 'vitest'
import { exitView, readExit } from './gate'

/**
 * Written out again here, so changing a point's name in gate.ts alone makes these tests fail.
 */
const OPEN = '洗车判断-2道闸开到位'
const CLOSED = '洗车判断-2道闸关到位'

// In `between` neither sensor is set, so the gate keeps its known 'opened' with `isThere` false:
// moving then means closing, and standing still means not fully open. The last line passes no
// known position, so the default 'closed' makes a similar reading mean opening.
it('calls the gate open only where its sensor says so, and never while it closes', () => {
  const opened = readExit({ [OPEN]: 1 })
  const between = readExit({ [OPEN]: 0, [CLOSED]: 0 }, opened?.gate)
  expect(exitView({ sensors: opened, isMoving: false }).title).toBe('已开闸，请向前驶离')
  expect(exitView({ sensors: between, isMoving: true })).toMatchObject({ title: '正在关闸', button: '关闸中…' })
  expect(exitView({ sensors: between, isMoving: false }).title).toBe('道闸未完全打开，请勿驶离')
  expect(readExit({ [CLOSED]: 1 }, between?.gate)?.gate).toBe('closed')
  expect(exitView({ sensors: readExit({ [OPEN]: 0 }), isMoving: true }).button).toBe('开闸中…')
})

// A closed gate gets its 'open' action only together with the idle point.
it('opens the gate for nobody while a car is washed, or before anything is known', () => {
  expect(exitView({ isMoving: false }).action).toBeUndefined()
  expect(exitView({ sensors: readExit({ [CLOSED]: 1 }), isMoving: false }).action).toBeUndefined()
  expect(exitView({ sensors: readExit({ [CLOSED]: 1, '洗车机状态-待机中': 1 }), isMoving: false }).action).toBe('open')
})

// The first reading lacks both gate points and the second comes from an offline machine, so the
// known 'opened' must not be carried on.
it('neither calls a gate open nor closes it once its sensors can’t be read', () => {
  expect(readExit({ ONLINE: 1 }, 'opened')).toBeUndefined()
  expect(readExit({ ONLINE: 0, [OPEN]: 1 }, 'opened')).toBeUndefined()
  const view = exitView({ sensors: readExit({ [OPEN]: 1 }), isMoving: false, isStale: true })
  expect(view).toMatchObject({ title: '道闸状态未知，请勿驶离', isOpen: false })
  expect(view.action).toBeUndefined()
})
