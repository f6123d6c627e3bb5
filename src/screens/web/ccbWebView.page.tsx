import { WebFrame } from './WebFrame'

/** The bank's identity check for its car-wash right. */
export default function CcbWebView() {
  return <WebFrame title="自动洗车身份验证" isIdentityCheck />
}
