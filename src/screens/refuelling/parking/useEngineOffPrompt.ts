import { useEffect } from 'react'
import { asset } from '@/constants/files'
import { createInnerAudioContext } from '@/platform/sound'

/** Says once that the engine has to be switched off, each time the car has come to stand right. */
export function useEngineOffPrompt(isParked: boolean) {
  useEffect(() => {
    if (!isParked) return
    const sound = createInnerAudioContext()
    sound.src = asset('/carwash/halvo/hvGuide/video_shut_down.mp3')
    sound.play()
    return () => sound.destroy()
  }, [isParked])
}
