/*
 * Shows a web address once an open id is known, and answers messages from the framed page. Without
 * an address it goes back at once; without an id it logs in silently and draws nothing meanwhile.
 */
import { useEffect, useState } from 'react'
import { getOpenId } from '@/api/analytics'
import { getOpenidAndLogin } from '@/models/silentLogin'
import { navigateBack, redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { getStorage } from '@/platform/storage'
import { answered, bridgeActions } from './bridgeActions'
import { WebFrame } from './WebFrame'
import { addressFor, type WebMessage } from './webMessages'

async function act({ redirectUrl, functionName = '', data }: WebMessage, answer: (message: object) => void) {
  // A redirect wins over a named function and gets no answer.
  if (redirectUrl) return redirectTo(redirectUrl)
  const outcome = await bridgeActions[functionName]?.(data)
  // The type comes last in the object, so an outcome with its own `type` can't replace it.
  if (answered.includes(functionName)) answer({ ...(outcome as object | undefined), type: functionName })
}

/** The operator's and its partners' web pages inside the app. */
export default function WebViewPage() {
  const { webUrl, title } = usePageParams()
  const [openId, setOpenId] = useState(getOpenId)
  useEffect(() => {
    if (!webUrl) return navigateBack()
    // A failed login is swallowed, and the id is read again either way.
    if (!openId)
      getOpenidAndLogin()
        .catch(() => undefined)
        .then(() => setOpenId(getOpenId()))
  }, [webUrl, openId])
  if (!webUrl || !openId) return null
  return (
    <WebFrame address={addressFor(webUrl, openId, getStorage('accessToken') ?? '')} title={title} onMessage={act} />
  )
}
