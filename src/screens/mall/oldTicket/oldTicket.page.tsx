import { useEffect } from 'react'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { pageAddress } from '@/utils/query'

/** Old links to a wash ticket lead on with all that they carry. */
export default function WashTicketEntryPage() {
  const params = usePageParams()
  useEffect(() => redirectTo(pageAddress('/subPackageActivity/pages/washTicket/micro', params)), [params])
  return null
}
