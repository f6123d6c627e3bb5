/*
 * Asks with two buttons whether there was foam during the wash, and sends the answer as a
 * filled-in form. The card closes through `onClose` after a successful send or when the driver
 * dismisses it.
 */
import { IconMoodHappy, IconMoodSad } from '@tabler/icons-react'
import { useState } from 'react'
import { dataOf, failureText, messageOf, wasRefused } from '@/api/answer'
import { setFeedbackfroth } from '@/api/feedback'
import type { Id } from '@/api/records'
import { Card } from '@/components/parts/Card'
import { CloseButton } from '@/components/parts/CloseButton'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import styles from './cards.module.css'

interface FoamFeedbackCardProps {
  orderId: Id
  factoryId: Id
  onClose: () => void
}

const FORM = '187'
/**
 * Each key is both the text on the button and the answer that is sent.
 */
const answers = { 有: IconMoodHappy, 没有: IconMoodSad }

export function FoamFeedbackCard({ orderId, factoryId, onClose }: FoamFeedbackCardProps) {
  // Holds the answer on its way, or an empty string when there is none. One value thus disables
  // both buttons and puts the spinner on the tapped one.
  const [sending, setSending] = useState('')

  async function send(answer: string) {
    setSending(answer)
    // Read at the moment of sending, so the card needs no subscription to the user.
    const { userId, phone = '', nickname = '' } = getState().userModel.userInfo
    const data = JSON.stringify({ 是否有泡沫: answer, 订单ID: orderId, 站点ID: factoryId })
    try {
      await dataOf(
        setFeedbackfroth({ formId: FORM, phone, submitter: nickname, submitterId: userId ?? 0, formVersion: 1, data }),
      )
      showToast('感谢您的反馈！')
      onClose()
    } catch (reason) {
      showToast(wasRefused(reason) ? messageOf(reason) || '请求异常！' : failureText(reason))
      // Frees the buttons for another try; after success the card is expected to go away.
      setSending('')
    }
  }

  return (
    <Card className={styles.foam} aria-label="洗车过程中是否有泡沫？">
      <CloseButton className={styles.close} onClick={onClose} />
      <h2>洗车过程中是否有泡沫？</h2>
      <div>
        {Object.entries(answers).map(([answer, Face]) => (
          <button
            key={answer}
            type="button"
            disabled={!!sending}
            aria-busy={sending === answer}
            onClick={() => send(answer)}
          >
            {sending === answer ? <span className="spinner" /> : <Face stroke={1.4} aria-hidden />}
            {answer}
          </button>
        ))}
      </div>
    </Card>
  )
}
