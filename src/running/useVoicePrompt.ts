import { useCallback, useEffect, useRef } from 'react'
import { asset } from '@/constants/files'
import { createInnerAudioContext, type InnerAudioContext } from '@/platform/sound'

const builtIn = (name: string) => asset(`/static-web-new/wechat/audio/${name}.mp3`)

/** Tells the driver to stay in the car. */
export const warningPrompt = () => builtIn('warn-voice')

/** `voices` are the machine's own sound files, by the names of the prompts. */
export const alarmPrompt = (voices: Record<string, string> = {}) => voices.abnormal || builtIn('abnormal')

/** Every prompt is played twice. A new one replaces the one before. */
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
