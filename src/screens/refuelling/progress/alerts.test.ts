/*
 * Checks how reports from the devices turn into notices and warnings, by passing the result of one
 * hear or acknowledge call to the next. No component or request is involved.
 */
import { expect, it } from 'vitest'
import { acknowledge, hear } from './alerts'

const say = (code: string, msg = '') => ({ code, msg, userDetailMsg: '' })

// 'constructor' stands for names that every plain object inherits: a bare lookup would find
// something there, although it is no known code.
it.each([
  { code: '106-5039', kind: 'manualOpenCover' },
  { code: '101-5017', kind: 'unlockTankCap' },
  { code: '106-5045', kind: 'refuelFailureToManual' },
  { code: '106-5040', kind: 'closeTankCap' },
  { code: '107-1002', kind: 'personIntrusion' },
  { code: '999-0000', kind: undefined },
  { code: 'constructor', kind: undefined },
])('$code tells of $kind', ({ code, kind }) => expect(hear({}, say(code)).notice?.kind).toBe(kind))

// The right to close depends on the code and not on the kind: 106-1018 and 106-1001 give the same
// notice but different rights.
it.each([
  { code: '106-1018', mayClose: true },
  { code: '106-1001', mayClose: false },
  { code: '109-5012', mayClose: false },
])('whoever knows of $code may close the order: $mayClose', ({ code, mayClose }) => {
  // a code that isn't meant for the driver changes nothing
  const alert = hear(hear({}, say(code)), say('999-0000'))
  expect(acknowledge(alert).warning?.mayClose).toBe(mayClose)
})

it('lets an emergency stop take the place of a milder fault, with its own words and rights', () => {
  const paused = acknowledge(hear({}, say('109-5012')))
  // userDetailMsg is empty here, so the text falls back to msg.
  expect(hear(paused, say('108-1005', '现场急停')).warning).toEqual({
    title: '设备已急停',
    text: '现场急停',
    mayClose: true,
  })
})

it('is over when the devices say so, or have nothing to report any more', () => {
  const alert = hear({}, say('107-1002'))
  for (const message of [say('110-1006'), say('0'), null]) expect(hear(alert, message)).toEqual({})
})
