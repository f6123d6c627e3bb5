/*
 * Asks the driver what must be settled before an order: the plate for an unlimited right, the
 * agreement and the way to pay. Each function answers at once if there is nothing to ask, and
 * otherwise waits for its `useQuestion`. `usePayChain` calls them in turn and stops at false or
 * undefined.
 */
import { useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { plateRightToBind, SMOOTH_RIGHT } from '@/buying/discounts/boundRights'
import { useQuestion } from '@/components/dialog/useQuestion'
import { enum_micro_pay } from '@/constants/payment'
import { payObstacle } from '@/machine/order/payType'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { reportRefusal, reportStep } from './reports'
import type { SureOrder } from './useSureOrder'

/** `now` returns the present order, which may change while the driver answers. */
export function usePayQuestions(now: () => SureOrder) {
  const accepted = useSelector(({ userModel }) => !!userModel.userInfo.attentionStatus)
  const [ticked, tick] = useState<boolean>()
  // Once the driver has touched the tick, it outweighs the stored consent: `ticked` false with
  // `accepted` true means not agreed.
  const isAgreed = ticked ?? accepted
  const plateOf = useQuestion<string | 'later', RightsItem>()
  const agreement = useQuestion<true>()
  const payment = useQuestion<number>()

  /** Returns whether the order goes on without a plate for the driver's unlimited right. */
  async function settlePlate() {
    const { discounts, prices, safety } = now()
    const { offered, chosen } = discounts.rights
    const right = prices.total > 0 && plateRightToBind(offered, safety.plate, chosen, SMOOTH_RIGHT)
    if (!right) return true
    // Any answer but 'later' ends this tap.
    return (await plateOf.ask(right)) === 'later'
  }

  async function agree() {
    if (isAgreed) return true
    const answer = await agreement.ask(undefined)
    if (answer) tick(true)
    return !!answer
  }

  async function settlePayment() {
    const { prices, money, payType: preset, options } = now()
    const { total } = prices
    const isMoney = total > 0 && !money.paysInPartnerPoints
    if (isMoney) reportStep('pay_method_click')
    const payType = isMoney ? await payment.ask(undefined) : preset
    // Without a choice the tap ends quietly; a missing preset goes on to the check for obstacles
    // instead.
    if (isMoney && payType === undefined) return undefined
    // An empty list of options counts as lacking points too.
    const lacksPoints = total > 0 && money.paysInPartnerPoints && !options[0]?.enable
    const obstacle = lacksPoints
      ? '易捷积分不足，无法洗车'
      : payObstacle({ payType, total, restAmount: money.restAmount })
    // The caller takes undefined for a stop, so a wash without a way to pay still needs a number
    // here.
    if (!obstacle) return payType ?? enum_micro_pay.WXPAY_APP
    showToast(obstacle)
    reportRefusal(payType === enum_micro_pay.BALANCE_PAY ? 'insufficient_balance' : 'no_pay_type')
    return undefined
  }

  function switchTick() {
    tick(!isAgreed)
    // `isAgreed` still holds the value from before the tap, so its opposite is the new one.
    reportStep('agreement_click', { status: String(!isAgreed) })
  }
  return { settlePlate, agree, settlePayment, isAgreed, switchTick, plateOf, agreement, payment }
}
