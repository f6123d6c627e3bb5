/*
 * Replaces itself with the current product page and hands over the parameters as they came,
 * drawing nothing meanwhile.
 */
import { useEffect } from 'react'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'

/** Old links still lead here. */
export default function MallRedirectPage() {
  const params = usePageParams()
  useEffect(() => redirectTo(pages.mall.product(params)), [params])
  return null
}
