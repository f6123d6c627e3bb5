import { failureText, succeeded, wasRefused } from '@/api/answer'
import { anHuiShiHuaconsume, type PartnerPoints } from '@/api/partnerPayments'
import { microRequestPayment, PAYMENT_CANCELLED, type PayInfo, payInMiniProgram } from '@/api/payments'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { showModal, showToast } from '@/platform/dialogs'
import { NOT_AVAILABLE } from '@/platform/native'
import type { Purchase } from './purchase'

/** Has a created order paid. Completes with what is known of the money, or nothing when it isn't paid for certain. */
export interface WayToPay {
  (order: CreatedWashOrder): Promise<Exclude<Purchase['money'], 'asked'> | undefined>
  /** It asks on the screen itself: no wallet can keep its answer to itself. */
  asksHere?: boolean
}

interface PaymentListener {
  onPaid?: () => void
  onFailed?: (reason: unknown, order: CreatedWashOrder) => void
}

const payBy =
  (request: (order: CreatedWashOrder) => Promise<unknown>, { onPaid, onFailed }: PaymentListener = {}): WayToPay =>
  async order => {
    try {
      await request(order)
      onPaid?.()
      return 'sent'
    } catch (reason) {
      onFailed?.(reason, order)
      if (reason instanceof Error && reason.message === NOT_AVAILABLE) showModal('此设备无法使用该支付方式')
      // a channel that can't be used has said so itself and gives no reason
      else if (reason !== PAYMENT_CANCELLED && reason !== undefined) return 'doubtful'
      return undefined
    }
  }

/** The wallet that the order names. */
export const payByWalletTelling = (listener?: PaymentListener) =>
  payBy(({ payInfo, type, orderId }) => microRequestPayment(payInfo as PayInfo, type ?? '', orderId), listener)

/** The mini program of the one who sells. */
export const payAtSeller = (userName: string, path: string) => payBy(() => payInMiniProgram(userName, path))

export const payByWallet = payByWalletTelling()

/** Account, coupon or right have paid with the order itself, or there was nothing to pay. */
export const paidWithOrder: WayToPay = async () => 'sent'

interface PointsOwner {
  points: PartnerPoints
  phone: string
  factoryId: Id
  /** Completes with nothing when the driver changed their mind. */
  askPassword: () => Promise<string | undefined>
}

/** Points of the fuel company, which may ask for a password. */
export function payByPartnerPoints({ points, askPassword, ...owner }: PointsOwner): WayToPay {
  const pay: WayToPay = async ({ orderId }) => {
    const { withoutPwd, pcitcUserId } = points
    const tradingPwd = withoutPwd === 0 ? await askPassword() : undefined
    if (withoutPwd === 0 && !tradingPwd) return undefined
    try {
      const answer = await anHuiShiHuaconsume({ ...owner, orderId, withoutPwd, pcitcUserId, tradingPwd })
      if (succeeded(answer)) return 'sent'
      throw answer
    } catch (failure) {
      if (!wasRefused(failure)) return 'doubtful'
      showToast(`支付失败，请稍后重试${failureText(failure)}`)
      return undefined
    }
  }
  pay.asksHere = true
  return pay
}
