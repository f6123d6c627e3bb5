import { enum_micro_pay } from '@/constants/payment'
import { settings } from '@/constants/settings'
import { showModal } from '@/platform/dialogs'
import { backInApp } from '@/platform/foreground'
import { openLink } from '@/platform/links'
import { NOT_AVAILABLE, native } from '@/platform/native'
import { pageAddress } from '@/utils/query'
import type { Id, Numeric } from './records'

/** A payment that the driver cancels fails with this text. */
export const PAYMENT_CANCELLED = '取消支付'

/** The service's parameters for a payment: a record, or Alipay's whole order as text. */
export type PayInfo = string | Record<string, unknown>

const RELEASED = 0
const WECHAT_CANCELLED = -2
const ALIPAY_PAID = '9000'
const ALIPAY_CANCELLED = '6001'

/** These orders are paid on another page. The service marks them with this field, whatever its value is. */
const paysElsewhere = (payInfo: PayInfo): payInfo is Record<string, unknown> =>
  typeof payInfo === 'object' && payInfo.payChannelIsPingPlus != null

export async function payInMiniProgram(userName: string, path: string) {
  if (!userName || !path) throw new Error(NOT_AVAILABLE)
  const program = { userName, miniProgramType: RELEASED, path }
  const answer: { extMsg?: string } | void = await native.wechat.launchMiniProgram(program)
  const outcome = answer?.extMsg
  if (outcome !== 'success') throw outcome === 'cancel' ? PAYMENT_CANCELLED : answer
}

async function requestWxPayment(payInfo: Record<string, unknown>, orderId?: Id) {
  if (paysElsewhere(payInfo))
    return payInMiniProgram(settings.miniProgramId, pageAddress('pages/pay/index', { orderId }))
  const either = (name: string, other: string) => payInfo[name] || payInfo[other] || ''
  const order = {
    partnerId: either('partnerid', 'partnerId'),
    prepayId: either('prepayid', 'prepayId'),
    nonceStr: either('noncestr', 'nonceStr'),
    timeStamp: either('timestamp', 'timeStamp'),
    package: either('package', 'packageValue'),
    sign: either('sign', 'paySign'),
  }
  await native.wechat.pay(order).catch(failure => {
    throw failure?.code === WECHAT_CANCELLED ? PAYMENT_CANCELLED : failure
  })
}

async function requestZfbPayment(payInfo: PayInfo) {
  if (paysElsewhere(payInfo)) {
    openLink(String(payInfo.packageValue))
    await backInApp()
    throw new Error('only the service knows what became of the payment')
  }
  const answer: { resultStatus: Numeric; result?: string } = await native.alipay.pay(payInfo)
  const status = String(answer.resultStatus)
  if (status !== ALIPAY_PAID) throw status === ALIPAY_CANCELLED ? PAYMENT_CANCELLED : answer.result || answer
}

/** Whether this succeeds or fails, only the service knows afterwards whether the order is paid. */
export async function microRequestPayment(payInfo: PayInfo, channel: Numeric, orderId?: Id) {
  switch (Number(channel)) {
    case enum_micro_pay.WXPAY_APP:
      return requestWxPayment(payInfo as Record<string, unknown>, orderId)
    case enum_micro_pay.ALIPAY_APP:
      return requestZfbPayment(payInfo)
    default:
      showModal('暂不支持现金支付，请使用VandrelAPP或小程序!')
      throw undefined
  }
}
