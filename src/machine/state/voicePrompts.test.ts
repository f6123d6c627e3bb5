/*
 * Tests the order of spoken prompts with a fake player that logs each `play` and `pause` instead
 * of making a sound. `finish` plays the end of a recording, which is what lets a speaker move on
 * from its welcome.
 */
import { beforeEach, expect, it, vi } from 'vitest'

/**
 * Hoisted because `vi.mock` runs before the imports and its factory needs the player.
 */
const player = vi.hoisted(() => {
  const handlers: (() => void)[] = []
  const log: string[] = []
  return {
    src: '',
    loop: false,
    paused: true,
    log,
    play() {
      log.push(`${this.src}${this.loop ? ' again and again' : ''}`)
    },
    pause: () => log.push('pause'),
    stop: () => {},
    destroy: () => {},
    onEnded: (handler: () => void) => handlers.push(handler),
    // All speakers share this player and each adds a handler, so only the newest one is told.
    finish: () => handlers.at(-1)?.(),
  }
})
vi.mock('@/platform/sound', () => ({ createInnerAudioContext: () => player }))

import { createSpeaker } from './voicePrompts'

beforeEach(() => {
  // A leftover `src` would make `repeat` take the same prompt for one already playing.
  Object.assign(player, { src: '', loop: false })
  player.log.splice(0)
})

it('lets the welcome end before it repeats the latest state, and goes on through states without a prompt', () => {
  const speaker = createSpeaker(() => false)
  speaker.welcome('welcome.wav')
  speaker.repeat('parking.wav')
  speaker.repeat('ready.wav')
  expect(player.log).toEqual(['welcome.wav'])
  player.finish()
  // Already playing, so it isn't started anew and the log doesn't grow.
  speaker.repeat('ready.wav')
  speaker.repeat(undefined)
  expect(player.log).toEqual(['welcome.wav', 'ready.wav again and again'])
  speaker.repeat('parking.wav')
  expect(player.log.at(-1)).toBe('parking.wav again and again')
})

it('changes the prompt of a muted machine without a sound', () => {
  let muted = true
  const speaker = createSpeaker(() => muted)
  speaker.repeat('parking.wav')
  // While muted, the prompt is still set on the player, so `goOn` starts the latest one.
  speaker.repeat('ready.wav')
  expect(player.log).toEqual([])
  muted = false
  speaker.goOn()
  expect(player.log).toEqual(['ready.wav again and again'])
})
