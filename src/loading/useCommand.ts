import { useEffect, useRef, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'

const PATIENCE = 10_000

type State = number | string | boolean | undefined

interface Command {
  from: State
  patience: number
}

/**
 * The service only passes a command on. Whether the machine obeys shows in its state, so `busy` lasts until that
 * changes, and `rest` milliseconds longer.
 */
export function useCommand(state: State, rest = 0) {
  const [command, setCommand] = useState<Command>()
  const [failed, setFailed] = useState<Command>()
  const awaited = useRef<Command>(undefined)
  const followed = !!command && state !== command.from
  // the machine has obeyed after all, or another command
  if (failed && state !== failed.from) setFailed(undefined)

  const end = useRef((problem?: string) => {
    setFailed(problem ? awaited.current : undefined)
    awaited.current = undefined
    setCommand(undefined)
    showToast(problem)
  }).current

  useEffect(() => {
    if (!command) return
    const timer = followed ? setTimeout(end, rest) : setTimeout(end, command.patience, '设备暂无响应，请重试')
    return () => clearTimeout(timer)
  }, [command, followed, rest, end])

  async function send(ask: () => Promise<Answer>, patience = PATIENCE) {
    const own = { from: state, patience }
    awaited.current = own
    setCommand(own)
    const refusal = await dataOf(ask()).then(() => undefined, failureText)
    // the machine may have obeyed meanwhile, or the driver sent another command: then a late refusal says nothing
    if (refusal && awaited.current === own) end(refusal)
  }

  return { busy: !!command && !(followed && rest === 0), failed: !!failed, send }
}
