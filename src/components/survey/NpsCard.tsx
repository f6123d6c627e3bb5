/*
 * Shows the recommendation survey as a card and reports when it is seen, submitted or closed.
 * useSurveyOffer decides whether there is anything to ask and supplies the tags; SurveyForm
 * collects and saves the answer. Submitting and dismissing both end in the same place, which
 * withdraws the offer and tracks the action.
 */
import { type CSSProperties, useEffect } from 'react'
import { SurveySource } from '@/api/survey'
import { trackEventApi } from '@/api/track'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { CloseButton } from '../parts/CloseButton'
import { SurveyForm } from './SurveyForm'
import styles from './survey.module.css'
import { useSurveyOffer } from './useSurveyOffer'

const tagCodes = { [SurveySource.wayToStation]: 'NPS002', [SurveySource.order]: 'NPS003' }

interface NpsCardProps {
  source: keyof typeof tagCodes
  /** The id of the station or of the order. */
  sourceDetail: string
  /** Whether the card is visible. While it is hidden, it keeps what the driver has chosen. */
  show?: boolean
  style?: CSSProperties
}

export function NpsCard({ source, sourceDetail, show = true, style }: NpsCardProps) {
  const { tags, close } = useSurveyOffer(tagCodes[source])
  const shown = show && !!tags
  // A failed report is swallowed, so tracking never disturbs the survey.
  const track = useLatest((action: string) =>
    trackEventApi({
      pointNameEn: 'NPS',
      happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
      userId: getState().userModel.userInfo.userId || 0,
      extend1: source,
      extend2: sourceDetail,
      extend3: action,
    }).catch(() => undefined),
  )
  // Reports again each time the card goes from hidden to visible.
  useEffect(() => {
    if (shown) track('watch')
  }, [shown, track])

  // close also stores the time, so a submitted survey rests for the day just like a dismissed one.
  function end(action: 'submit' | 'close') {
    close()
    track(action)
  }

  function dismiss() {
    showToast('已关闭，我们会努力做得更好')
    end('close')
  }

  // An empty tag list still shows the card; only undefined means no offer. While show is false the
  // section stays mounted, which preserves the choices.
  if (!tags) return null
  return (
    <section
      className={`${styles.card} ${source === SurveySource.order ? styles.inset : ''}`}
      style={style}
      hidden={!show}
    >
      <div className={styles.question}>
        <h2>你愿意推荐朋友使用Vandrel洗车吗？</h2>
        <CloseButton onClick={dismiss} />
      </div>
      <SurveyForm place={{ source, sourceDetail }} tags={tags} onSaved={() => end('submit')} />
    </section>
  )
}
