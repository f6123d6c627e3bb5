import { useEffect } from 'react'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** The address that the codes of tunnels name. */
export default function TunnelEntryPage() {
  const { factoryId } = usePageParams()
  useEffect(() => redirectTo(pages.tunnel.wash({ factoryId })), [factoryId])
  return null
}
