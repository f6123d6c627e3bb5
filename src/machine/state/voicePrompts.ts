import { MACHINE_CODE as Code } from '@/constants/machine'
import { createInnerAudioContext } from '@/platform/sound'

export type Voices = Record<string, string | undefined>

const keys: Partial<Record<Code, string>> = {
  [Code.CODE_LONGER]: 'excLong',
  [Code.CODE_HIGHER]: 'excHeight',
  [Code.CODE_FORWORD]: 'parking',
  [Code.CODE_CONTINUE]: 'parking',
  [Code.CODE_STOP]: 'ready',
}

export const promptFor = (voices: Voices, code?: Code) => {
  const key = code === undefined ? undefined : keys[code]
  return key && voices[key]
}

export function createSpeaker(isMuted: () => boolean) {
  const player = createInnerAudioContext()
  let next: string | undefined
  let isWelcoming = false

  function speak(prompt: string, loop: boolean) {
    player.stop()
    Object.assign(player, { src: prompt, loop })
    if (!isMuted()) player.play()
  }
  function repeat(prompt?: string) {
    if (isWelcoming) next = prompt ?? next
    // in a state without a prompt, the last prompt goes on
    else if (prompt && prompt !== player.src) speak(prompt, true)
  }
  player.onEnded(() => {
    if (!isWelcoming) return
    isWelcoming = false
    repeat(next)
  })

  return {
    welcome(prompt: string) {
      isWelcoming = true
      speak(prompt, false)
    },
    repeat,
    pause: player.pause,
    /** True if a prompt is stopped: by the driver, or by the phone, which plays nothing before the first touch. */
    isPaused: () => !!player.src && player.paused,
    goOn: () => player.src && player.play(),
    end: player.destroy,
  }
}
