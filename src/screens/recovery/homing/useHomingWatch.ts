import { useRef, useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { judgeHoming, readPoints } from './homing'

/** A machine that rests may be sent home by somebody else, or by a command whose answer was lost. */
const EVERY = { resting: 2000, moving: 4000 }

interface HomingWatchFor {
  station?: MachineStation
  /** Milliseconds that the machine needs before its state tells of the command. */
  delay?: number
  onMoving: () => void
  onHome: () => void
  onStuck: () => void
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Follows a machine on its way to its place, whoever has sent it there, also when the page was loaded anew meanwhile. */
export function useHomingWatch({ station, delay = 0, onMoving, onHome, onStuck }: HomingWatchFor) {
  const sent = useRef(0)
  const [isAwaited, expect] = useState(false)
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
      if (stage !== 'moving' && !isAwaited) return
      expect(stage !== 'home')
      whenOnTop(news[stage])
    },
    station ? (isAwaited ? EVERY.moving : EVERY.resting) : null,
  )

  return {
    start() {
      sent.current = Date.now()
      expect(true)
    },
    stop: () => expect(false),
  }
}
