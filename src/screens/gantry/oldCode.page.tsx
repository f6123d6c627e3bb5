import { useEffect } from 'react'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** An address that notifications and web pages know. */
export default function StartServiceRedirectPage() {
  const { factoryId } = usePageParams()
  useEffect(() => redirectTo(pages.gantry.start({ factoryId })), [factoryId])
  return null
}
