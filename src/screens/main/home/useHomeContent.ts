/*
 * Loads the operator's pictures and the news for a location, and counts the reads of the newest
 * notice. Both loads share one key, so a new location or a restored connection starts them again.
 * Content that was once shown outlives empty answers and failures.
 */
import { useState } from 'react'
import { listOf } from '@/api/answer'
import { getHomePageApi, getHomePageApi2, getNewsReadNumApi, type Notice, setNewsReadNumApi } from '@/api/system'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import { pageAddress } from '@/utils/query'
import { jump } from './jump'
import { Kind } from './resources'
import { useKept } from './useKept'

/**
 * Asks for all kinds in one request; the list becomes '6,2,3,8,9,10'.
 */
const EVERYTHING = { position: '1', type: Object.values(Kind).join() }

/** After an empty answer the old content stays. */
const unlessEmpty = <Item>(list?: Item[]) => (list?.length ? list : undefined)

export function useHomeContent({ lat, lng }: { lat: number; lng: number }) {
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected)
  // Only an explicit false counts as offline, so loading starts even before the state of the
  // network is known.
  const key = isConnected === false ? undefined : `${lat},${lng}`
  const resources = useLoad(key, () => listOf(getHomePageApi({ ...EVERYTHING, lat, lng })))
  const news = useLoad(key, () => listOf(getHomePageApi2()))
  const newest = useKept(unlessEmpty(news.data)?.[0])
  const kept = useKept(unlessEmpty(resources.data))
  // With nothing kept, an empty answer is passed on as an empty list, which lets the placeholders
  // go. A failure is reported only while there is no older content to show.
  return {
    resources: kept ?? resources.data,
    failed: !kept && (isConnected === false || resources.failed),
    failure: resources.failure,
    newest,
    reload() {
      if (isConnected === false) showToast('网络异常，请重试')
      resources.reload()
      news.reload()
    },
  }
}

export function useNewsReads(news?: Notice) {
  const [count, setCount] = useState(0)
  // Null and 0 leave the count as it was.
  const show = ({ data }: { data?: number | null }) => void (data && setCount(data))
  useLoad(news?.id, async left => {
    const answer = await getNewsReadNumApi({ noticeId: news?.id ?? '' })
    if (!left()) show(answer)
  })
  function open() {
    if (!news) return
    // The page opens without waiting for this answer, and a failed count is ignored.
    setNewsReadNumApi({ noticeId: news.id }).then(show, () => undefined)
    if (news.tagUrl) jump(news.tagUrl, { title: 'Vel闻' })
    else navigateToWeb(pageAddress(`${settings.webOrigin}/notice/newsDetail.html`, { id: news.id }))
  }
  return { count, open }
}
