/*
 * Plays a sound when isParked turns true, and destroys it when that ends or the component goes
 * away.
 */
import { useEffect } from 'react'
import { asset } from '@/constants/files'
import { createInnerAudioContext } from '@/platform/sound'

export function useEngineOffPrompt(isParked: boolean) {
  useEffect(() => {
    if (!isParked) return
    const sound = createInnerAudioContext()
    sound.src = asset('/carwash/halvo/hvGuide/video_shut_down.mp3')
    sound.play()
    return () => sound.destroy()
  }, [isParked])
}
