/*
 * Logs a driver in through the WeChat app. `loginByWechat` gets a code from the native side,
 * trades it for a union id and logs in with that id; each step runs only if the one before gave a
 * result. An account without a phone number goes on to the page that binds one, and a phone
 * without WeChat goes to the store page.
 */
import { Analytics } from '@/api/analytics'
import { type Answer, messageOf, succeeded } from '@/api/answer'
import { lacksPhone, microAppLoginByUnionIdApi, microGetWxUserInfoApi } from '@/api/login'
import { pages } from '@/constants/pages'
import { beginLogin, keepDeviceId } from '@/models/silentLogin'
import { device } from '@/platform/device'
import { showLoading, showToast } from '@/platform/dialogs'
import { openLink } from '@/platform/links'
import { native } from '@/platform/native'
import { navigateTo } from '@/platform/navigation'
import { topPage } from '@/platform/pageStack'
import { leaveLogin } from './leaveLogin'
import { loginHandle, reasonOf, refuse, reportFailure } from './loginHandle'
import { keepWechatAccount } from './wechatAccount'

interface Caller {
  loginType?: string
  backPath?: string
}

const FAILED = '微信授权登录失败'
const CANCELLED = -2
const STORE_PAGES = {
  android: 'market://details?id=com.tencent.mm',
  ios: 'https://apps.apple.com/cn/app/id414478124',
}

async function openStorePage() {
  const page = device.platform === 'ios' ? STORE_PAGES.ios : STORE_PAGES.android
  if (await native.map.canOpen(page).catch(() => false)) openLink(page)
  else refuse('请您先安装微信app')
}

async function authorize() {
  try {
    return (await native.wechat.authorize()).code
  } catch (error) {
    // An error without a code gives NaN here and so shows the toast. A driver who cancelled sees
    // none, but the report below is made in both cases.
    if (Number((error as { code?: unknown } | undefined)?.code) !== CANCELLED) showToast(FAILED)
    reportFailure(reasonOf(error))
    return undefined
  }
}

/** The service may also answer with success and still lack the data; `missing` says what. */
function explain(answer: Answer, missing: string) {
  if (succeeded(answer)) refuse(FAILED, missing)
  else refuse(messageOf(answer) || FAILED, reasonOf(messageOf(answer)))
}

function bindNumber(unionId: string, loginType?: string) {
  // the driver may have left the login meanwhile
  if (topPage()?.path !== pages.login()) return
  // Stored before the page opens, because `useWechatAccount` accepts the id from the page
  // parameters only if it equals the stored one.
  keepWechatAccount(unionId)
  navigateTo(pages.account.bindPhone({ unionId, loginType }))
}

async function appLoginByUnionId(unionId: string, { loginType, backPath }: Caller) {
  const login = beginLogin()
  const answer = await microAppLoginByUnionIdApi({ unionId, UUID: keepDeviceId() })
  // Tested before `succeeded`, so that a lacking phone number leads to the binding page and not to
  // an error text.
  if (lacksPhone(answer)) return bindNumber(unionId, loginType)
  if (!succeeded(answer) || !answer.data) return explain(answer, '没有用户信息')
  loginHandle(login, answer.data, loginType)
  leaveLogin(backPath)
}

async function logIn(code: string, caller: Caller) {
  const answer = await microGetWxUserInfoApi({ code })
  if (succeeded(answer) && answer.data?.unionid) return appLoginByUnionId(answer.data.unionid, caller)
  explain(answer, '没有unionid')
}

export async function loginByWechat(caller: Caller) {
  // Asked before the analytics event but awaited after it, so the event is sent whether or not
  // WeChat is installed.
  const asked = native.wechat.isInstalled().catch(() => false)
  Analytics.onEventObject('login', { vdl_type: 'appByWechat' })
  if (!(await asked)) return openStorePage()
  // `authorize` has already reported its failure, so an undefined code just ends the login, before
  // any overlay is shown.
  const code = await authorize()
  if (!code) return
  const endLoading = showLoading('登录中...')
  await logIn(code, caller)
    .catch(failure => refuse(FAILED, reasonOf(failure)))
    .finally(endLoading)
}
