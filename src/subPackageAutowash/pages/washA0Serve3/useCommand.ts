import { useEffect, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'

const PATIENCE = 15_000

/**
 * Has a machine do something. The service only passes a command on: whether the machine follows shows in its state,
 * which isn't what it was at the tap any more. Until then `busy` is set, for a machine that needs it a little longer.
 */
export function useCommand(state: string | undefined, rest = 0) {
  const [command, setCommand] = useState<{ from?: string }>()
  const [failed, setFailed] = useState(false)
  const followed = !!command && state !== command.from

  useEffect(() => {
    if (!command) return
    const end = () => {
      setCommand(undefined)
      setFailed(!followed)
      if (!followed) showToast('设备暂无响应，请重试')
    }
    const timer = setTimeout(end, followed ? rest : PATIENCE)
    return () => clearTimeout(timer)
  }, [command, followed, rest])

  async function send(ask: () => Promise<Answer>) {
    const own = { from: state }
    setCommand(own)
    const refusal = await dataOf(ask()).then(() => undefined, failureText)
    if (!refusal) return
    showToast(refusal)
    setFailed(true)
    // the machine may have changed by itself, and another command may be on its way
    setCommand(current => (current === own ? undefined : current))
  }

  return { busy: !!command && !(followed && rest === 0), failed, send }
}
