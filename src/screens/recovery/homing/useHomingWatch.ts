import { useEffect, useRef, useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import { type HomingStage, homingOf, noteRefusal, readHoming, rememberHoming } from '@/machine/state/homing'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { inShortTime } from '@/utils/inTime'

/** In milliseconds. A machine that stands still is watched too, because another driver may send it home. */
const EVERY = { resting: 2000, moving: 4000 }
/** In milliseconds, until the machine reports that it is moving. */
const TIME_TO_MOVE = 2000

interface HomingWatchFor {
  deviceNo: string
  station?: MachineStation
  onMoving: () => void
  onHome: () => void
  onStuck: () => void
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

export function findOnItsWay(deviceNo: string) {
  const homing = homingOf(deviceNo)
  return homing?.isHalted ? undefined : homing
}

/** The driver sees every movement of the machine, whoever has started it, also after loading the page again. */
export function useHomingWatch({ deviceNo, station, onMoving, onHome, onStuck }: HomingWatchFor) {
  const [known] = useState(() => findOnItsWay(deviceNo))
  const sent = useRef(known?.since ?? 0)
  const [isAwaited, expect] = useState(!!known)
  const whenOnTop = useWhenOnTop()
  const news = { moving: onMoving, home: onHome, stuck: onStuck }

  // after a restart of the app, the driver needs the stop button before the machine can be read
  const showMoving = useLatest(onMoving)
  useEffect(() => {
    if (known) showMoving()
  }, [known, showMoving])

  usePoll(
    async left => {
      const command = sent.current
      // the phone's clock may have been put back
      const early = Math.min(TIME_TO_MOVE, command + TIME_TO_MOVE - Date.now())
      if (early > 0) await pause(early)
      // a command may still be on its way to a machine that stands
      const timeToMove = isAwaited ? TIME_TO_MOVE : undefined
      const stage = station && !left() && (await readHoming(station, timeToMove).catch(() => undefined))
      // this answer is older than the last command
      if (!station || left() || command !== sent.current) return
      if (!stage) {
        if (isAwaited && !homingOf(deviceNo)) whenOnTop(onStuck)
        return
      }
      if (stage !== 'moving' && !isAwaited) return
      if (stage === 'moving' && !homingOf(deviceNo)) rememberHoming(station)
      expect(stage !== 'home')
      whenOnTop(news[stage])
    },
    station ? (isAwaited ? EVERY.moving : EVERY.resting) : null,
  )

  return {
    /** Only fails if the answer got lost. Then the machine may be moving. */
    async send(command: () => Promise<HomingStage>) {
      const homing = station && rememberHoming(station)
      const reached = await command()
      if (!homing || reached === 'moving') return reached
      noteRefusal(homing)
      // the service also refuses when the machine hasn't answered it in time, but moves
      const seen = await inShortTime(readHoming(homing.station)).catch(() => undefined)
      // unless it stands now, what was seen before the refusal counts
      const moves = seen ? seen === 'moving' : homingOf(deviceNo)?.since === homing.since
      return moves ? 'moving' : reached
    },
    start() {
      sent.current = Date.now()
      expect(true)
    },
    stop: () => expect(false),
  }
}
