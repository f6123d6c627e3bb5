import { enum_message_type } from '@/constants/app'
import { appEventCenter } from '@/platform/eventCenter'
import { WebFrame } from './WebFrame'

/** The partner's payment page sends a message when the payment is done. */
export default function ChinaumsWebView() {
  return (
    <WebFrame
      onMessage={({ functionName }, { closePage }) => {
        if (functionName !== enum_message_type.CHINAUMS_PAY_SUCCESS) return
        appEventCenter().trigger(enum_message_type.CHINAUMS_PAY_SUCCESS)
        closePage()
      }}
    />
  )
}
