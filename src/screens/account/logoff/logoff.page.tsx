/*
 * Lets the driver close the account after a warning. The step goes from 'open' to 'asking' while
 * the request runs, then to 'closed', or back to 'open' after a failure; the buttons work only in
 * 'open'.
 */
import { useState } from 'react'
import { failureText } from '@/api/answer'
import { closeAccount } from '@/models/logOut'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateBack } from '@/platform/navigation'
import { useBackAction, usePage } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import { useLater } from '@/platform/timing'
import { ClosingTerms } from './ClosingTerms'
import { LogoffButtonBar } from './LogoffButtonBar'
import styles from './logoff.module.css'

const NOTICE = 3000
const WARNING =
  '注销提交后，您可以在15天内重新登录Vandrel，即可撤销注销流程。15天后帐号成功注销，你将无法登录、使用该帐号。是否真的要注销？'

const goHome = () => navigateBack({ delta: 999 })

/** The service closes the account 15 days after the driver has asked for it. */
export default function LogoffPage() {
  const key = usePage()?.key
  const [step, setStep] = useState<'open' | 'asking' | 'closed'>('open')
  const later = useLater()
  // Once the account is closed, the back action leads home too, not to the page below.
  useBackAction(step === 'closed', goHome)

  async function apply() {
    setStep('asking')
    try {
      if (await closeAccount()) {
        setStep('closed')
        showToast('注销成功', { duration: NOTICE, succeeded: true })
        // The driver may have left this page during the request. If it is still on top, home waits
        // 3 seconds for the toast; otherwise it opens at once.
        if (topPage()?.key === key) later(goHome, NOTICE)
        else goHome()
        // Skips the reset at the end, so the buttons stay locked after the closing.
        return
      }
      showToast('退出登录失败，请重试', { duration: 2000 })
    } catch (failure) {
      showToast(failureText(failure))
    }
    setStep('open')
  }

  const confirm = () =>
    showModal({
      title: '',
      content: WARNING,
      // the dangerous answer stands where drivers expect the way out, so that nobody confirms it out of habit
      cancelText: '确认注销',
      confirmText: '不注销了',
      // The labels are swapped, so `cancel` is the yes to closing the account. `dismissed` keeps a
      // dialog that was closed without a choice from counting as that yes.
      success: ({ cancel, dismissed }) => cancel && !dismissed && apply(),
    })

  return (
    <div className={`column ${styles.page}`}>
      <ClosingTerms />
      <LogoffButtonBar disabled={step !== 'open'} confirm={confirm} />
    </div>
  )
}
