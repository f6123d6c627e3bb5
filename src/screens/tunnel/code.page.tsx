import { useEffect } from 'react'
import { pageAddress, redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** The address that the codes of tunnels name. */
export default function TunnelEntryPage() {
  const { factoryId } = usePageParams()
  useEffect(() => redirectTo(pageAddress('/subPackageAutowashTunelMicro/pages/index', { factoryId })), [factoryId])
  return null
}
