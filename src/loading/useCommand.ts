import { useEffect, useRef, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'

const PATIENCE = 10_000
/** For a command that halts a machine: whoever sees danger and gets no answer has to be able to try again. */
export const TIME_TO_HALT = 5000

type State = number | string | boolean | undefined

interface Command {
  /** The machine's state at the tap. */
  from: State
  patience: number
}

/**
 * Has a machine do something. The service only passes a command on: whether the machine follows shows in its state,
 * which isn't what it was at the tap any more. Until then `busy` is set, for a machine that needs it a little longer.
 */
export function useCommand(state: State, rest = 0) {
  const [command, setCommand] = useState<Command>()
  const [failed, setFailed] = useState(false)
  const awaited = useRef<Command>(undefined)
  const followed = !!command && state !== command.from

  const end = useRef((problem?: string) => {
    awaited.current = undefined
    setCommand(undefined)
    setFailed(!!problem)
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
    // a machine that has changed meanwhile, or another command, isn't touched by a late refusal
    if (refusal && awaited.current === own) end(refusal)
  }

  return { busy: !!command && !(followed && rest === 0), failed, send }
}
