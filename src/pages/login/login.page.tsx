/*
 * Runs the login form: a phone number leads to the code dialog, a sent code locks the resend
 * button and moves the cursor to the code field, and submitting trades both for a login. WeChat
 * login is the other way in and shares the agreement and the busy flag with the form. Both ways
 * receive loginType and end at backPath.
 */
import { type SubmitEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { Analytics } from '@/api/analytics'
import { microAppLoginByCodeApi } from '@/api/login'
import { trackEventApi } from '@/api/track'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { settings } from '@/constants/settings'
import { keepDeviceId } from '@/models/silentLogin'
import { showToast } from '@/platform/dialogs'
import { usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { isMobile } from '@/utils/mobile'
import { AgreementRow } from './AgreementRow'
import { CodeSendDialog } from './CodeSendDialog'
import { leaveLogin } from './leaveLogin'
import styles from './login.module.css'
import { logInByCode, refuse } from './loginHandle'
import { OtherLogins } from './OtherLogins'
import { useCodeLock } from './useCodeLock'
import { useLoginVisit } from './useLoginVisit'
import { loginByWechat } from './wechatLogin'

const banner = `${settings.assetOrigin}/static-web-new/wechat/images/login/login_bg.png`

/**
 * Sent without waiting, and a failure is swallowed, so tracking cannot hold up or break the login.
 */
function trackSubmit(source: string, thirdSign: string) {
  const happenTime = getDateFormat(0, 'Y-M-D H:I:S')
  trackEventApi({ pointNameEn: 'DL_DLAN', happenTime, thirdSign, extend1: source }).catch(() => undefined)
}

/** Signs the driver in by phone number and SMS code, or by WeChat. */
export default function LoginPage() {
  const { loginType, backPath, source } = usePageParams()
  const [phone, setPhone] = useState('')
  const [code, setCode] = useState('')
  const [isAgreed, setAgreed] = useState(false)
  const [codeModal, setCodeModal] = useState(false)
  const [busy, setBusy] = useState(false)
  const codeInput = useRef<HTMLInputElement>(null)
  const { left, lock } = useCodeLock()
  useLoginVisit(source, loginType)

  function sendCode() {
    Analytics.onEventObject('login', { vdl_type: 'sendCode' })
    // While the seconds run, a tap is reported but asks for nothing. The number is checked before
    // the dialog opens, so the dialog gets only a phone that isMobile accepts.
    if (left) return
    if (isMobile(phone)) setCodeModal(true)
    else showToast('您输入的手机号有误!!')
  }

  function closeCodeModal(sent?: boolean) {
    // the field takes no cursor while the dialog stands
    flushSync(() => setCodeModal(false))
    // A cancelled dialog starts no countdown, so the driver can ask for a code again right away.
    if (!sent) return
    lock()
    // Works because flushSync has already removed the dialog. An ordinary state update could still
    // be waiting at this point, with the dialog in place.
    codeInput.current?.focus()
  }

  function changeAgreeStatus() {
    // Reports the state after the tap: ticking an empty box sends status true.
    Analytics.onEventObject('login', { vdl_type: 'clickAgreement', status: !isAgreed })
    setAgreed(!isAgreed)
  }

  async function submitLogin(event: SubmitEvent) {
    event.preventDefault()
    Analytics.onEventObject('login', { vdl_type: 'submit' })
    // The checks go from phone to code to agreement and stop at the first that fails, so the
    // driver is told one thing at a time and no request is made.
    if (!isMobile(phone)) return refuse('您的手机号有误')
    if (!code) return refuse('验证码不能为空')
    if (!isAgreed) return refuse('请您先阅读并同意协议条款')

    // One device id serves the request, the additional login data and the tracking.
    const UUID = keepDeviceId()
    setBusy(true)
    const attempt = logInByCode({
      ask: () => microAppLoginByCodeApi({ UUID, mobile: phone, smsCode: code }),
      loginType,
      additional: { UUID, source: 'app' },
      loading: '登录中...',
    })
    // The attempt has already been started above and is awaited only below, so the report goes out
    // alongside it.
    if (source === 'tunnel') trackSubmit(source, UUID)
    // Without a successful login the page stays, with phone and code still filled in.
    if (await attempt) leaveLogin(backPath)
    setBusy(false)
  }

  async function tapWechat() {
    // This way needs the agreement but neither phone nor code.
    if (!isAgreed) return refuse('请您先阅读并同意协议条款')
    // The flag is shared with the form, so WeChat login does not start while a code login is
    // running. Leaving the page is up to loginByWechat, which gets backPath for it.
    if (busy) return
    setBusy(true)
    await loginByWechat({ loginType, backPath })
    setBusy(false)
  }

  return (
    <>
      <form className={styles.page} onSubmit={submitLogin}>
        <img className={styles.banner} src={banner} alt="" />
        <Field
          inputMode="numeric"
          label="手机号"
          placeholder="请输入手机号"
          autoComplete="tel-national"
          value={phone}
          onChange={setPhone}
        />
        <Field
          inputMode="numeric"
          ref={codeInput}
          label="验证码"
          placeholder="请输入验证码"
          autoComplete="one-time-code"
          value={code}
          onChange={setCode}
        >
          <button type="button" style={{ color: left ? 'rgba(0,0,0,0.3)' : '#1677FF' }} onClick={sendCode}>
            {left ? `${left}秒后重新获取` : '获取验证码'}
          </button>
        </Field>
        <Button type="submit" disabled={busy}>
          登录
        </Button>
        <OtherLogins onWechat={tapWechat} />
        <AgreementRow agreed={isAgreed} onToggle={changeAgreeStatus} />
      </form>
      {codeModal && <CodeSendDialog phone={phone} cancel={closeCodeModal} />}
    </>
  )
}
