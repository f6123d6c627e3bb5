import { useEffect, useState } from 'react'
import { getOpenId } from '@/api/analytics'
import { type TrackPage, trackPageApi } from '@/api/track'
import { useLatest } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'

const now = () => getDateFormat(0, 'Y-M-D H:I:S')

type PageVisit = Pick<TrackPage, 'pointNameEn' | 'pointNameCn' | 'sourcePageNameEn' | 'extend3' | 'userId'>

/** The user may log in while the page is open, so the report names the user of the moment when the page closes. */
export function usePageTrack(page: PageVisit) {
  const [opened] = useState(page)
  const userId = useLatest(() => page.userId || undefined)
  useEffect(() => {
    const record = { ...opened, thirdSign: getOpenId(), openTime: now() }
    const start = Date.now()
    return () => {
      const stayLength = Date.now() - start
      trackPageApi({ ...record, leaveTime: now(), stayLength, userId: userId() }).catch(() => undefined)
    }
  }, [opened, userId])
}
