import { MACHINE_CODE as Code } from '@/constants/machine'
import { createInnerAudioContext } from '@/platform/sound'

/** The addresses of a machine's prompts, by their keys. */
export type Voices = Record<string, string | undefined>

const keys: Partial<Record<Code, string>> = {
  [Code.CODE_LONGER]: 'excLong',
  [Code.CODE_HIGHER]: 'excHeight',
  [Code.CODE_FORWORD]: 'parking',
  [Code.CODE_CONTINUE]: 'parking',
  [Code.CODE_STOP]: 'ready',
}

/** What a machine says about a state; nothing for most of them. */
export const promptFor = (voices: Voices, code?: Code) => {
  const key = code === undefined ? undefined : keys[code]
  return key && voices[key]
}

/** Speaks for a machine: its welcome once and to its end, then the prompt of its state again and again. */
export function createSpeaker(isMuted: () => boolean) {
  const player = createInnerAudioContext()
  /** Waits for the end of the welcome. */
  let next: string | undefined
  let isWelcoming = false

  function speak(prompt: string, loop: boolean) {
    player.stop()
    Object.assign(player, { src: prompt, loop })
    if (!isMuted()) player.play()
  }
  function repeat(prompt?: string) {
    if (isWelcoming) next = prompt ?? next
    // a state without a prompt lets the last one go on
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
    /** A prompt waits to be heard: the driver has stopped it, or the phone holds it back until the first touch. */
    isPaused: () => !!player.src && player.paused,
    goOn: () => player.src && player.play(),
    end: player.destroy,
  }
}
