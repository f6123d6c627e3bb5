import { failureText, succeeded, wasRefused } from '@/api/answer'
import { anHuiShiHuaconsume, type PartnerPoints } from '@/api/partnerPayments'
import { microRequestPayment, PAYMENT_CANCELLED, type PayInfo, payInMiniProgram } from '@/api/payments'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { showModal, showToast } from '@/platform/dialogs'
import { NOT_AVAILABLE } from '@/platform/native'
import type { Purchase } from './purchase'

/** Has a created order paid. Resolves with undefined only if it certainly wasn't paid. */
export interface WayToPay {
  (order: CreatedWashOrder): Promise<Exclude<Purchase['money'], 'asked'> | undefined>
  /** The app's own screen asks for the payment, and no wallet opens whose answer could get lost. */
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
      // there is no reason if the driver has already been told that this way to pay can't be used
      else if (reason !== PAYMENT_CANCELLED && reason !== undefined) return 'doubtful'
      return undefined
    }
  }

export const payByWalletTelling = (listener?: PaymentListener) =>
  payBy(({ payInfo, type, orderId }) => microRequestPayment(payInfo as PayInfo, type ?? '', orderId), listener)

/** Opens the seller's own mini program. */
export const payAtSeller = (userName: string, path: string) => payBy(() => payInMiniProgram(userName, path))

export const payByWallet = payByWalletTelling()

/** The order was paid when it was created: from the account, by a coupon or a right, or because it cost nothing. */
export const paidWithOrder: WayToPay = async () => 'sent'

interface PointsOwner {
  points: PartnerPoints
  phone: string
  factoryId: Id
  /** Resolves with undefined if the driver cancels. */
  askPassword: () => Promise<string | undefined>
}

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
