/*
 * Asks for the phone number that is to be bound to a WeChat account, as the step before the SMS
 * code is checked. A valid number opens the picture dialog. When that reports a sent code, the
 * shared waiting time starts and the next page receives the phone, unionId and loginType as
 * parameters.
 */
import { IconCircleXFilled } from '@tabler/icons-react'
import { type SubmitEvent, useState } from 'react'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { isMobile } from '@/utils/mobile'
import styles from './bindPhone.module.css'
import { CodeSendDialog } from './CodeSendDialog'
import { useCodeLock } from './useCodeLock'
import { useWechatAccount } from './wechatAccount'

export default function PhoneBindPage() {
  const { loginType } = usePageParams()
  const unionId = useWechatAccount()
  const [phone, setPhone] = useState('')
  const [codeModal, setCodeModal] = useState(false)
  const { lock } = useCodeLock()

  function next(event: SubmitEvent) {
    event.preventDefault()
    if (isMobile(phone)) setCodeModal(true)
    else showToast('您的手机号有误')
  }

  function closeCodeModal(sent?: boolean) {
    setCodeModal(false)
    // A cancelled dialog passes nothing. The number then stays in the field, and no waiting time
    // starts.
    if (!sent) return
    // Locking comes before navigating, so the next page finds the stored time on its first render
    // and shows the countdown at once.
    lock()
    navigateTo(pages.account.confirmPhone({ phone, unionId, loginType }))
  }

  // Stands below the hooks, because React needs them called in the same order on each render.
  if (!unionId) return null
  return (
    <>
      <form className={styles.page} onSubmit={next}>
        <p className={styles.lead}>为了更好服务，需先绑定手机号</p>
        <Field
          inputMode="numeric"
          label="手机号"
          placeholder="输入手机号"
          autoComplete="tel-national"
          value={phone}
          onChange={setPhone}
        >
          {phone && (
            <button type="button" aria-label="清空" className={styles.clear} onClick={() => setPhone('')}>
              <IconCircleXFilled aria-hidden />
            </button>
          )}
        </Field>
        <Button type="submit">下一步</Button>
      </form>
      {codeModal && <CodeSendDialog phone={phone} cancel={closeCodeModal} />}
    </>
  )
}
