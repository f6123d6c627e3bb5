/*
 * Shows a web page and carries out its messages. prepare settles the address before the frame
 * loads it, and act then handles each message once whenOnTop lets it through.
 */
import { getOpenId } from '@/api/analytics'
import { chatAddress } from '@/models/contact'
import { namesMainPage, openTarget } from '@/models/openTarget'
import { getOpenidAndLogin } from '@/models/silentLogin'
import { redirectTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { ownValue } from '@/utils/ownValue'
import { answered, bridgeActions } from './bridgeActions'
import { type Reply, WebFrame } from './WebFrame'
import { addressFor, type WebMessage } from './webMessages'

async function act({ redirectUrl, functionName = '', data }: WebMessage, { answer, closePage }: Reply) {
  // A redirect wins: a message that also names a function only navigates.
  if (redirectUrl) return (namesMainPage(redirectUrl) ? openTarget : redirectTo)(redirectUrl)
  const outcome = await ownValue(bridgeActions, functionName)?.(data, closePage)
  // type stands last, so the result can't overwrite the name by which the web page matches the
  // answer.
  if (answered.includes(functionName)) answer({ ...(outcome as object | undefined), type: functionName })
}

async function prepare(webUrl: string) {
  // the phone gets its id at the first login
  if (!getOpenId()) await getOpenidAndLogin().catch(() => undefined)
  // The id is read again because the login may just have set it.
  return addressFor((await chatAddress(webUrl)) ?? webUrl, getOpenId())
}

export default function WebViewPage() {
  const whenOnTop = useWhenOnTop()
  return (
    <WebFrame
      prepare={prepare}
      title={usePageParams().title}
      onMessage={(message, reply) => whenOnTop(() => void act(message, reply))}
    />
  )
}
