import { useEffect } from 'react'
import { pageAddress, redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** An address that notifications and web pages know. */
export default function StartServiceRedirectPage() {
  const { factoryId } = usePageParams()
  useEffect(() => redirectTo(pageAddress('/subPackageNormalWash/pages/startService', { factoryId })), [factoryId])
  return null
}
