import { useCallback, useEffect, useRef } from 'react'
import { asset } from '@/constants/files'
import { createInnerAudioContext, type InnerAudioContext } from '@/platform/sound'

const builtIn = (name: string) => asset(`/static-web-new/wechat/audio/${name}.mp3`)

/** The wash has begun: stay in the car. */
export const warningPrompt = () => builtIn('warn-voice')

/** The machine has stopped with an alarm. `voices` are the machine's own, by their code. */
export const alarmPrompt = (voices: Record<string, string> = {}) => voices.abnormal || builtIn('abnormal')

/** Says a prompt twice, in place of the one before it. */
export function useVoicePrompt() {
  const player = useRef<InnerAudioContext>(undefined)
  const stop = useCallback(() => player.current?.destroy(), [])
  useEffect(() => stop, [stop])
  return useCallback(
    (address: string, onHeard?: () => void) => {
      stop()
      const sound = createInnerAudioContext()
      player.current = sound
      sound.src = address
      let times = 0
      sound.onEnded(() => {
        times += 1
        if (times < 2) sound.play()
      })
      if (onHeard) sound.onPlay(onHeard)
      sound.play()
    },
    [stop],
  )
}
