import { withDriver } from '@/models/withDriver'
import { openAddress } from '@/platform/navigation'

/** Opens a page or a web page; a guest comes to the login page first where the target is for drivers only. */
export function jump(target: string, needsLogin = true) {
  if (needsLogin) withDriver(() => openAddress(target))
  else openAddress(target)
}
