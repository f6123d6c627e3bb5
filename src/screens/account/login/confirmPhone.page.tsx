/*
 * Takes the SMS code for the phone number in the page parameters and logs in with it and the
 * WeChat unionId. logInByCode does the request, the work after a login and the error messages, and
 * its result decides whether the login pages are left. Another code can be requested through the
 * picture dialog once the shared countdown is over. Without a valid number the page shows a notice
 * that leads back to entering one.
 */
import { type SubmitEvent, useState } from 'react'
import { microAppLoginByUnionIdApi } from '@/api/login'
import { Field } from '@/components/form/Field'
import { PageNotice } from '@/components/lazy/PageNotice'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { keepDeviceId } from '@/models/silentLogin'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { isMobile } from '@/utils/mobile'
import styles from './bindPhone.module.css'
import { CodeSendDialog } from './CodeSendDialog'
import { leaveLogin } from './leaveLogin'
import { logInByCode, refuse } from './loginHandle'
import { useCodeLock } from './useCodeLock'
import { useWechatAccount } from './wechatAccount'

/** The SMS code proves that the number is the driver's. The page then binds the number to the WeChat account. */
export default function SmsVerificationPage() {
  const { phone = '', loginType } = usePageParams()
  const unionId = useWechatAccount()
  const [code, setCode] = useState('')
  const [codeModal, setCodeModal] = useState(false)
  const [busy, setBusy] = useState(false)
  // Coming from the bind page, the countdown is already running, since that page locks before it
  // navigates.
  const { left, lock } = useCodeLock()

  function closeCodeModal(sent?: boolean) {
    setCodeModal(false)
    if (sent) lock()
  }

  async function confirm(event: SubmitEvent) {
    event.preventDefault()
    if (!unionId) return
    // The login page reports the same short text as its reason, so the reason sent to analytics
    // names this page as well.
    if (!code) return refuse('验证码不能为空', '绑定手机号页面-验证码不能为空')
    // Used for the request and for the failure report. Phone and code are added only in the
    // request, which keeps them out of the report.
    const known = { source: 'app', unionId, UUID: keepDeviceId() } as const
    setBusy(true)
    const signedIn = await logInByCode({
      phone,
      // Passed as a function, so that the request starts inside logInByCode, after beginLogin and
      // the loading sign.
      ask: () => microAppLoginByUnionIdApi({ ...known, mobile: phone, smsCode: code }),
      loginType,
      additional: known,
    })
    // After a failure the page stays open with the typed code still in the field.
    if (signedIn) leaveLogin()
    setBusy(false)
  }

  if (!unionId) return null
  // The phone is a page parameter and may be missing or malformed. The notice passes unionId and
  // loginType on, so that the login can continue from the bind page.
  if (!isMobile(phone))
    return (
      <PageNotice
        cause="notFound"
        title="还不知道要验证的手机号"
        action={{ text: '填写手机号', run: () => redirectTo(pages.account.bindPhone({ unionId, loginType })) }}
      />
    )
  return (
    <>
      <form className={styles.page} onSubmit={confirm}>
        <p className={styles.lead}>
          验证码已发送至
          <strong>{phone}</strong>
        </p>
        <Field
          inputMode="numeric"
          label="短信验证码"
          placeholder="短信验证码"
          autoComplete="one-time-code"
          value={code}
          onChange={setCode}
        >
          <button type="button" style={{ color: left ? '#ccc' : '#FC7E00' }} onClick={() => left || setCodeModal(true)}>
            {left ? `${left}s` : '点击获取'}
          </button>
        </Field>
        <Button type="submit" disabled={busy}>
          确定
        </Button>
      </form>
      {codeModal && <CodeSendDialog phone={phone} cancel={closeCodeModal} />}
    </>
  )
}
