/*
 * Shows the safety checklist on a page of its own, with a button that leads back. The tick lives
 * in the page's state only and starts as set on each visit.
 */
import { useState } from 'react'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { navigateBack } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { SafetyChecklist } from '../shared/SafetyChecklist'
import styles from './ready.module.css'

export default function WashReadyPage() {
  // The parameter is compared as text: only 'true' enables the button, and a missing one leaves it
  // disabled.
  const { btnText, isBack } = usePageParams()
  const [isKnown, setKnown] = useState(true)
  return (
    <div className={styles.page}>
      <SafetyChecklist isKnown={isKnown} onSwitchKnown={() => setKnown(!isKnown)} />
      <FootBar>
        <Button disabled={isBack !== 'true'} onClick={() => navigateBack()}>
          {btnText || '下一步'}
        </Button>
      </FootBar>
    </div>
  )
}
