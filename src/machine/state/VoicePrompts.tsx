/*
 * Plays the spoken prompts that fit a machine's code and renders the button that mutes them. Once
 * the voices are loaded and the page is in front, an effect creates a speaker, which the later
 * effects and the button reach through a ref. That effect has to stay first, because the prompt
 * effect needs the new speaker in the same pass. When the page leaves the front, the speaker is
 * ended and the ref emptied, so later calls do nothing.
 */
import { IconVolume, IconVolumeOff } from '@tabler/icons-react'
import { useEffect, useRef, useState } from 'react'
import { listOf } from '@/api/answer'
import { getMicroFactoryVoiceApi } from '@/api/machineInfo'
import type { MACHINE_CODE } from '@/constants/machine'
import { useLoad } from '@/loading/useLoad'
import { useLatest, usePageInFront } from '@/platform/page'
import { createSpeaker, promptFor, type Voices } from './voicePrompts'
import styles from './voicePrompts.module.css'

async function loadVoices(deviceNo: string): Promise<Voices> {
  const voices = await listOf(getMicroFactoryVoiceApi({ deviceNo }))
  // If two voices share a code, the later one wins.
  return Object.fromEntries(voices.map(({ code, voicePath }) => [code, voicePath]))
}

interface VoicePromptsProps {
  deviceNo: string
  code?: MACHINE_CODE
  isSilent?: boolean
}

export function VoicePrompts({ deviceNo, code, isSilent = false }: VoicePromptsProps) {
  const voices = useLoad(deviceNo || undefined, () => loadVoices(deviceNo)).data
  const [muted, mute] = useState(false)
  const speaker = useRef<ReturnType<typeof createSpeaker>>(undefined)
  const welcomed = useRef(false)
  /** Noted when the finger goes down, because the touch itself starts a prompt that the phone has held back. */
  const wasPaused = useRef(false)
  const isMuted = useLatest(() => muted || isSilent)
  const shown = usePageInFront()

  useEffect(() => {
    if (!voices || !shown) return
    const own = createSpeaker(isMuted)
    speaker.current = own
    if (voices.welcome && !welcomed.current) own.welcome(voices.welcome)
    // Set even if there is no welcome voice, and kept while the component is mounted, so a page
    // that comes back to the front doesn't greet again.
    welcomed.current = true
    return () => {
      own.end()
      speaker.current = undefined
    }
  }, [voices, shown, isMuted])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that comes back has a new speaker
  useEffect(() => {
    if (voices) speaker.current?.repeat(promptFor(voices, code))
  }, [voices, code, shown])

  useEffect(() => {
    if (isSilent) speaker.current?.pause()
  }, [isSilent])

  if (!voices) return null
  function toggle() {
    // With muted false but the speaker paused at pointer down, this is true: the tap starts the
    // held-back prompt instead of muting it.
    const speaks = muted || wasPaused.current
    mute(!speaks)
    if (speaks) speaker.current?.goOn()
    else speaker.current?.pause()
  }
  const Icon = muted ? IconVolumeOff : IconVolume
  return (
    <button
      type="button"
      className={styles.speaker}
      aria-pressed={!muted}
      aria-label="语音提示"
      onPointerDown={() => {
        wasPaused.current = !!speaker.current?.isPaused()
      }}
      onClick={toggle}
    >
      <Icon stroke={1.8} aria-hidden />
    </button>
  )
}
