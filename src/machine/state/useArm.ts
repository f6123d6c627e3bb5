import { useCallback, useEffect, useState } from 'react'
import type { Answer } from '@/api/answer'
import { ArmWork } from '@/constants/machine'
import { useCommand } from '@/loading/useCommand'
import { getStorage, setStorage } from '@/platform/storage'
import { TIME_TO_HALT } from '@/utils/inTime'

const AT_REST: unknown[] = [ArmWork.ready, ArmWork.stopped, ArmWork.paused]
/** In all other states the arm may be washing, also if the service can't reach the machine. */
export const isAtRest = (workStatus?: ArmWork) => AT_REST.includes(workStatus)

/** The last command to an arm that hasn't shown a new state since. Stored, because drivers reload a page that waits. */
interface SentCommand {
  orderId: string
  from?: ArmWork
}
const SENT = 'Q_CWApp_ArmCommand'

interface ArmReading<State> {
  data?: State
  isSilent?: boolean
}

/**
 * An arm that was sent a command may move although its last known state says otherwise. That state then counts only
 * while the service answers. An arm whose state is unknown can always be paused.
 */
export function useArm<State extends { workStatus?: ArmWork }>(orderId: string, { data, isSilent }: ArmReading<State>) {
  const work = data?.workStatus
  const [sent, setSent] = useState(() => getStorage<SentCommand>(SENT))
  const isAwaited = sent?.orderId === orderId
  // on its way home, an arm reports that it is stopped
  const isFollowed = isAwaited && !!work && work !== sent.from && work !== ArmWork.stopped
  const note = useCallback((command?: SentCommand) => {
    setStorage(SENT, command)
    setSent(command)
  }, [])
  useEffect(() => {
    if (isFollowed) note()
  }, [isFollowed, note])
  const isUnknown = !!isSilent && (!work || (isAwaited && !isFollowed))
  const state = isUnknown ? undefined : data
  const pause = useCommand(isAtRest(state?.workStatus))
  const noteCommand = () => note({ orderId, from: work })
  return {
    state,
    isUnknown,
    /** To be called before a command is sent, because its answer can get lost. */
    noteCommand,
    isPausing: pause.busy,
    /** Whether the driver has to wait with the next command. Another one under way never holds up a pause. */
    isBusy: (isSteered: boolean) => pause.busy || (isSteered && !isUnknown),
    needsStaff: isUnknown || (pause.failed && !isAtRest(work)),
    pause(ask: () => Promise<Answer>) {
      noteCommand()
      pause.send(ask, TIME_TO_HALT)
    },
  }
}

export type Arm<State extends { workStatus?: ArmWork }> = ReturnType<typeof useArm<State>>
