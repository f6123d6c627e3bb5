import { usePageParams } from '@/platform/page'
import { WebFrame } from './WebFrame'

/** The bank's identity check for its car-wash right. */
export default function CcbWebView() {
  const { webUrl } = usePageParams()
  return <WebFrame address={webUrl} title="自动洗车身份验证" />
}
