import { useEffect } from 'react'
import { pageAddress, redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** Old links still lead here. */
export default function MallRedirectPage() {
  const params = usePageParams()
  useEffect(() => redirectTo(pageAddress('/subPackageMall/pages/mail/productDetail/index', params)), [params])
  return null
}
