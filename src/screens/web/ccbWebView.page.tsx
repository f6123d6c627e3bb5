/*
 * Shows the identity check in the common frame, with a fixed title.
 */
import { WebFrame } from './WebFrame'

export default function CcbWebView() {
  return <WebFrame title="自动洗车身份验证" isIdentityCheck />
}
