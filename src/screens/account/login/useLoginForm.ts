/*
 * Holds the state and the actions of the login page, with one busy flag for both ways to log in. A
 * submit checks number, code and tick before logInByCode sends the request, while the WeChat login
 * needs only the tick. After a successful login by code, leaveLogin clears the login pages away
 * and follows backPath if there is one.
 */
import { type SubmitEvent, useRef, useState } from 'react'
import { Analytics } from '@/api/analytics'
import { microAppLoginByCodeApi } from '@/api/login'
import { trackEventApi } from '@/api/track'
import { keepDeviceId } from '@/models/silentLogin'
import { usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { isMobile } from '@/utils/mobile'
import { leaveLogin } from './leaveLogin'
import { logInByCode, refuse } from './loginHandle'
import { useLoginVisit } from './useLoginVisit'
import { loginByWechat } from './wechatLogin'

/**
 * Runs beside the login: the call is not awaited and a rejection is dropped, so tracking can
 * neither delay the login nor make it fail.
 */
function trackSubmit(source: string, thirdSign: string) {
  const happenTime = getDateFormat(0, 'Y-M-D H:I:S')
  trackEventApi({ pointNameEn: 'DL_DLAN', happenTime, thirdSign, extend1: source }).catch(() => undefined)
}

export function useLoginForm() {
  const { loginType, backPath, source } = usePageParams()
  const [phone, setPhone] = useState('')
  const [code, setCode] = useState('')
  const [isAgreed, setAgreed] = useState(false)
  const [lacksTick, setLacksTick] = useState(false)
  const agreement = useRef<HTMLDivElement>(null)
  const [busy, setBusy] = useState(false)
  useLoginVisit(source, loginType)

  function changeAgreeStatus() {
    // isAgreed still has its old value here, so the negation is the state after the tap.
    Analytics.onEventObject('login', { vdl_type: 'clickAgreement', status: !isAgreed })
    setAgreed(!isAgreed)
    setLacksTick(false)
  }

  function askForTick() {
    // the phone's keyboard may cover the tick
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    agreement.current?.scrollIntoView({ block: 'center' })
    setLacksTick(true)
    refuse('请您先阅读并同意协议条款')
  }

  async function submit(event: SubmitEvent) {
    event.preventDefault()
    Analytics.onEventObject('login', { vdl_type: 'submit' })
    if (!isMobile(phone)) return refuse('您的手机号有误')
    if (!code) return refuse('验证码不能为空')
    // Checked last, so the page scrolls to the tick only when number and code are already filled
    // in.
    if (!isAgreed) return askForTick()

    // One id for the request, the failure report and the tracking, so that the three can be
    // matched.
    const UUID = keepDeviceId()
    setBusy(true)
    // Not awaited yet: the request is already on its way when the tracking below is sent, and the
    // result is awaited after that.
    const attempt = logInByCode({
      phone,
      ask: () => microAppLoginByCodeApi({ UUID, mobile: phone, smsCode: code }),
      loginType,
      additional: { UUID, source: 'app' },
      loading: '登录中...',
    })
    if (source === 'tunnel') trackSubmit(source, UUID)
    if (await attempt) leaveLogin(backPath)
    setBusy(false)
  }

  async function tapWechat() {
    if (!isAgreed) return askForTick()
    // A login that is still running blocks a second one. The same flag disables the submit button.
    if (busy) return
    setBusy(true)
    await loginByWechat({ loginType, backPath })
    setBusy(false)
  }

  return { phone, setPhone, code, setCode, agreement, isAgreed, lacksTick, changeAgreeStatus, busy, submit, tapWechat }
}
