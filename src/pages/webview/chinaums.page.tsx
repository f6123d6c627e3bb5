/*
 * Shows a payment address in a frame and, at the one message that reports success, triggers an app
 * event of the same name and leaves the page.
 */
import { enum_message_type } from '@/constants/app'
import { appEventCenter } from '@/platform/eventCenter'
import { navigateBack } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { WebFrame } from './WebFrame'

/** A partner's payment page, which tells when it is done. */
export default function ChinaumsWebView() {
  const { webUrl } = usePageParams()
  return (
    <WebFrame
      address={webUrl}
      onMessage={({ functionName }) => {
        if (functionName !== enum_message_type.CHINAUMS_PAY_SUCCESS) return
        // The listeners run synchronously, so they have finished before the page is left.
        appEventCenter().trigger(enum_message_type.CHINAUMS_PAY_SUCCESS)
        navigateBack()
      }}
    />
  )
}
