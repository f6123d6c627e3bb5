/*
 * Tests createInnerAudioContext with a fake Audio, in one run whose steps build on each other,
 * because the sound module keeps its player, owner and first touch across contexts. A sound first
 * waits for a touch, then a second context takes over the player, and finally a refused play is
 * followed by one that works.
 */
import { expect, it, vi } from 'vitest'
import { createInnerAudioContext } from './sound'

class FakeAudio {
  static players: FakeAudio[] = []
  static refuses = false
  src = ''
  loop = false
  currentTime = 0
  paused = true
  onended?: () => void
  constructor() {
    FakeAudio.players.push(this)
  }
  async play() {
    if (FakeAudio.refuses) throw new Error('not allowed')
    this.paused = false
  }
  pause() {
    this.paused = true
  }
}

it('sounds wait for the first touch, share one player, and a later one ends the earlier', async () => {
  // Has to come before the first play, which creates the shared player and keeps it.
  vi.stubGlobal('Audio', FakeAudio)
  const welcome = createInnerAudioContext()
  welcome.src = '/welcome.mp3'
  welcome.play()
  expect(welcome.paused).toBe(true)
  document.dispatchEvent(new Event('pointerup'))
  expect(welcome.paused).toBe(false)

  const warning = createInnerAudioContext()
  const ended = vi.fn()
  warning.onEnded(ended)
  warning.src = '/warning.mp3'
  warning.play()
  expect([welcome.paused, warning.paused, FakeAudio.players.length]).toEqual([true, false, 1])
  FakeAudio.players[0].onended?.()
  expect(ended).toHaveBeenCalledOnce()
  // welcome no longer owns the player, so its stop must leave the warning playing.
  welcome.stop()
  expect(warning.paused).toBe(false)

  const alarm = createInnerAudioContext()
  const heard = vi.fn()
  alarm.onPlay(heard)
  FakeAudio.refuses = true
  alarm.play()
  // Lets the refused play settle first; otherwise the next check would pass before the handler had
  // a chance to run.
  await Promise.resolve()
  expect(heard).not.toHaveBeenCalled()
  FakeAudio.refuses = false
  alarm.play()
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce())
})
