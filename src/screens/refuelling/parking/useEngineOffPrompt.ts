import { useEffect } from 'react'
import { settings } from '@/constants/settings'
import { createInnerAudioContext } from '@/platform/sound'

/** Says once that the engine has to be switched off, each time the car has come to stand right. */
export function useEngineOffPrompt(isParked: boolean) {
  useEffect(() => {
    if (!isParked) return
    const sound = createInnerAudioContext()
    sound.src = `${settings.assetOrigin}/carwash/halvo/hvGuide/video_shut_down.mp3`
    sound.play()
    return () => sound.destroy()
  }, [isParked])
}
