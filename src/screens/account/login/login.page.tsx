/*
 * Draws the login page and ties its parts together. useLoginForm holds phone, code, consent and
 * the login itself, while this component handles the request for an SMS code. A valid number opens
 * the picture dialog, and a sent code starts the shared waiting time, whose seconds replace the
 * button's text.
 */
import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { Analytics } from '@/api/analytics'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { asset } from '@/constants/files'
import { showToast } from '@/platform/dialogs'
import { isMobile } from '@/utils/mobile'
import { AgreementRow } from './AgreementRow'
import { CodeSendDialog } from './CodeSendDialog'
import styles from './login.module.css'
import { OtherLogins } from './OtherLogins'
import { useCodeLock } from './useCodeLock'
import { useLoginForm } from './useLoginForm'

const banner = asset('/static-web-new/wechat/images/login/login_bg.png')

export default function LoginPage() {
  const form = useLoginForm()
  // The dialog is mounted only while this is true, so each opening starts with an empty input and
  // without an old error.
  const [codeModal, setCodeModal] = useState(false)
  const codeInput = useRef<HTMLInputElement>(null)
  const { left, lock } = useCodeLock()

  function sendCode() {
    // Reported before the checks, so taps during the countdown or with an invalid number are
    // counted too.
    Analytics.onEventObject('login', { vdl_type: 'sendCode' })
    // The button changes its colour but is not disabled, so the waiting time is enforced here.
    if (left) return
    if (isMobile(form.phone)) setCodeModal(true)
    else showToast('您输入的手机号有误!!')
  }

  function closeCodeModal(sent?: boolean) {
    // an input can't get the focus while a dialog covers it, so the dialog has to be gone first
    flushSync(() => setCodeModal(false))
    // After a mere cancel there is no new code to type, so neither the countdown nor the focus
    // changes.
    if (!sent) return
    lock()
    // The code is the next thing to enter. The focus also lets the phone offer the code from the
    // SMS, as the field is marked one-time-code.
    codeInput.current?.focus()
  }

  return (
    <>
      <form className={styles.page} onSubmit={form.submit}>
        <img className={styles.banner} src={banner} alt="" />
        <Field
          inputMode="numeric"
          label="手机号"
          placeholder="请输入手机号"
          autoComplete="tel-national"
          value={form.phone}
          onChange={form.setPhone}
        />
        <Field
          inputMode="numeric"
          ref={codeInput}
          label="验证码"
          placeholder="请输入验证码"
          autoComplete="one-time-code"
          value={form.code}
          onChange={form.setCode}
        >
          <button type="button" style={{ color: left ? 'rgba(0,0,0,0.3)' : '#1677FF' }} onClick={sendCode}>
            {left ? `${left}秒后重新获取` : '获取验证码'}
          </button>
        </Field>
        <Button type="submit" disabled={form.busy}>
          登录
        </Button>
        <OtherLogins onWechat={form.tapWechat} />
        <AgreementRow
          ref={form.agreement}
          agreed={form.isAgreed}
          isMissing={form.lacksTick}
          onToggle={form.changeAgreeStatus}
        />
      </form>
      {codeModal && <CodeSendDialog phone={form.phone} cancel={closeCodeModal} />}
    </>
  )
}
