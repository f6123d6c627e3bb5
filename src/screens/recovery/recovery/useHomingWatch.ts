import { useRef, useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { judgeHoming, readPoints } from './homing'

const EVERY = 4000

interface HomingWatchFor {
  station?: MachineStation
  /** Milliseconds that the machine needs before its state tells of the command. */
  delay?: number
  onMoving?: () => void
  onHome: () => void
  onStuck: () => void
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Follows a machine from the command that sends it to its place until it is there. */
export function useHomingWatch({ station, delay = 0, onMoving, onHome, onStuck }: HomingWatchFor) {
  const sent = useRef(0)
  const [isWatching, watch] = useState(false)
  const whenOnTop = useWhenOnTop()
  const news = { moving: onMoving, home: onHome, stuck: onStuck }

  usePoll(
    async left => {
      const command = sent.current
      const early = command + delay - Date.now()
      if (early > 0) await pause(early)
      const points = station && !left() && (await readPoints(station))
      // what the machine said before another command doesn't count
      if (!points || left() || command !== sent.current) return
      const stage = judgeHoming(points)
      if (stage === 'home') watch(false)
      whenOnTop(() => news[stage]?.())
    },
    isWatching && station ? EVERY : null,
  )

  return {
    start() {
      sent.current = Date.now()
      watch(true)
    },
    stop: () => watch(false),
  }
}
