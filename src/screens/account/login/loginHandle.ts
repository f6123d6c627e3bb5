import { Analytics } from '@/api/analytics'
import { type Answer, failureText, messageOf, orFound, recordOf, wasRefused } from '@/api/answer'
import { type LoginResult, lacksPhone, microGetInfoByUUIDApi } from '@/api/login'
import { microSaveOrUpdateUserKeyValueApi } from '@/api/user'
import { LOGIN_TYPE } from '@/constants/app'
import { mPaaSSetUserId } from '@/models/push'
import { reportEvent } from '@/models/reportEvent'
import { beginLogin, keepDeviceId } from '@/models/silentLogin'
import { showLoading, showToast } from '@/platform/dialogs'
import { appEventCenter } from '@/platform/eventCenter'
import { forgetWechatAccount } from './wechatAccount'

/** The event that the page which asked for the login waits for. */
const events: Record<number, string> = {
  [LOGIN_TYPE.LOGIN_WASH]: 'reloadAccountInfo',
  [LOGIN_TYPE.LOGIN_RECHARGE]: 'getUserAccountInfo',
  [LOGIN_TYPE.LOGIN_BUY_YEARCARD]: 'getYearCard',
  [LOGIN_TYPE.LOGIN_ALIPAY_TICKET]: 'alipayActiveCanReceiveTicket',
  [LOGIN_TYPE.LOGIN_APPOINTMENT_TICKET]: 'appointmentActiveCanReceiveTicket',
  [LOGIN_TYPE.LOGIN_SEND_COUPON_MODEL]: 'openActCoupon',
}

export const reportFailure = (reason: string, more: Record<string, unknown> = {}) =>
  Analytics.onEventObject('login_info', { status: 'fail', reason, ...more })

export function refuse(text: string, reason = text) {
  showToast(text)
  reportFailure(reason)
}

/** JSON.stringify turns an error object into "{}", so its message is used. */
export const reasonOf = (failure: unknown) => JSON.stringify(failure instanceof Error ? failure.message : failure)

export function loginHandle(login: ReturnType<typeof beginLogin>, data: LoginResult, loginType?: string) {
  const { userId, phone } = data.userInfo
  // without agreeing to the terms, nobody can log in
  login.accept({ ...data, userInfo: { ...data.userInfo, attentionStatus: true } }, { byDriver: true })
  forgetWechatAccount()
  const keyValuePairCommandList = [{ keyName: 'f_attention_status', keyValue: 1 } as const]
  microSaveOrUpdateUserKeyValueApi({ userId, keyValuePairCommandList }).catch(() => undefined)
  appEventCenter().trigger(events[Number(loginType)] ?? 'login')
  mPaaSSetUserId(phone ?? '')
  Analytics.profileSignInWithPUID(String(userId))
  reportEvent('login_info', { status: 'success' })
}

/** The service takes a code only once, but may know the driver by this phone already. */
async function findLogin(phone: string) {
  const { data } = await microGetInfoByUUIDApi({ uuid: keepDeviceId() })
  return data?.userInfo.phone === phone ? data : undefined
}

const FAILED = '登录失败，请稍后再试'

interface Attempt {
  phone: string
  ask: () => Promise<Answer<LoginResult | null>>
  loginType?: string
  /** Phone number and code must not be among these details. */
  additional: object
  loading?: string
}

/** Resolves with false after a failure. The driver has been told the reason by then. */
export async function logInByCode({ phone, ask, loginType, additional, loading }: Attempt) {
  const login = beginLogin()
  const endLoading = showLoading(loading)
  try {
    const driver = await orFound(recordOf(ask()), () => findLogin(phone)).finally(endLoading)
    loginHandle(login, driver, loginType)
    return true
  } catch (failure) {
    const isRefused = wasRefused(failure)
    showToast(isRefused && lacksPhone(failure) ? FAILED : failureText(failure, isRefused ? FAILED : undefined))
    const reason = reasonOf(isRefused ? messageOf(failure) : failure)
    reportFailure(reason, { additional: JSON.stringify(additional) })
    return false
  }
}
