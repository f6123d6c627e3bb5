import { useEffect, useRef, useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { forgetHoming, judgeHoming, knownHoming, readPoints, rememberHoming } from '@/machine/state/homing'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'

/** A machine that rests may be sent home by somebody else, or by a command whose answer was lost. */
const EVERY = { resting: 2000, moving: 4000 }

interface HomingWatchFor {
  deviceNo: string
  station?: MachineStation
  /** Milliseconds that the machine needs before its state tells of the command. */
  delay?: number
  onMoving: () => void
  onHome: () => void
  onStuck: () => void
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** What the phone remembers of the machine from before the app was opened anew. */
function findOnItsWay(deviceNo: string) {
  const homing = knownHoming()
  return homing?.station.factoryDevice.deviceNo === deviceNo && !homing.isHalted ? homing : undefined
}

/** Follows a machine on its way to its place, whoever has sent it there, also when the page was loaded anew meanwhile. */
export function useHomingWatch({ deviceNo, station, delay = 0, onMoving, onHome, onStuck }: HomingWatchFor) {
  const [known] = useState(() => findOnItsWay(deviceNo))
  const sent = useRef(known?.since ?? 0)
  const [isAwaited, expect] = useState(!!known)
  const whenOnTop = useWhenOnTop()
  const news = { moving: onMoving, home: onHome, stuck: onStuck }

  // whoever opens the app anew sees the stop button before the machine can be read
  const showMoving = useLatest(onMoving)
  useEffect(() => {
    if (known) showMoving()
  }, [known, showMoving])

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
      if (stage !== 'moving') forgetHoming()
      else if (!knownHoming()) rememberHoming(station)
      expect(stage !== 'home')
      whenOnTop(news[stage])
    },
    station ? (isAwaited ? EVERY.moving : EVERY.resting) : null,
  )

  return {
    /** To be called before the command is sent. */
    prepare: () => station && rememberHoming(station),
    start() {
      sent.current = Date.now()
      expect(true)
    },
    stop: () => expect(false),
  }
}
