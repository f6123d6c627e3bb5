import { type CSSProperties, useEffect } from 'react'
import { trackEventApi } from '@/api/track'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { CloseButton } from '../parts/CloseButton'
import { SurveyForm } from './SurveyForm'
import styles from './survey.module.css'
import { useSurveyOffer } from './useSurveyOffer'

interface NpsCardProps {
  /** 2 the way to a station, 3 an order. */
  source: 2 | 3
  /** The station's or the order's id. */
  sourceDetail: string
  /** Whether the page has room for the question now; choices outlast a pause. */
  show?: boolean
  style?: CSSProperties
}

const tagCodes = { 2: 'NPS002', 3: 'NPS003' }

/** Asks a driver who hasn't answered yet whether friends would be told of the service. */
export function NpsCard({ source, sourceDetail, show = true, style }: NpsCardProps) {
  const { tags, close } = useSurveyOffer(tagCodes[source])
  const shown = show && !!tags
  const track = useLatest((action: string) =>
    trackEventApi({
      pointNameEn: 'NPS',
      happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
      userId: getState().userModel.userInfo.userId || 0,
      extend1: String(source),
      extend2: sourceDetail,
      extend3: action,
    }).catch(() => undefined),
  )
  useEffect(() => {
    if (shown) track('watch')
  }, [shown, track])

  function end(action: 'submit' | 'close') {
    close()
    track(action)
  }

  function dismiss() {
    showToast('已关闭，我们会努力做得更好')
    end('close')
  }

  if (!tags) return null
  return (
    <section className={`${styles.card} ${source === 3 ? styles.inset : ''}`} style={style} hidden={!show}>
      <div className={styles.question}>
        <h2>你愿意推荐朋友使用Vandrel洗车吗？</h2>
        <CloseButton onClick={dismiss} />
      </div>
      <SurveyForm place={{ source, sourceDetail }} tags={tags} onSaved={() => end('submit')} />
    </section>
  )
}
