/*
 * Leads a tap on the pay button to a purchase. `pay` takes the checks and questions one after the
 * other, and each can end the tap; `place` then builds the request and hands it to `purchase.buy`.
 * Since the order can change and a newer tap can come during each wait, the steps read the order
 * through `now` and compare tap numbers.
 */
import { useEffect, useRef } from 'react'
import type { Id } from '@/api/records'
import { payByWallet, payByWalletTelling } from '@/buying/payment/waysToPay'
import { enum_micro_pay } from '@/constants/payment'
import { wayToPay } from '@/machine/order/machineOrder'
import { usePointPassword } from '@/machine/order/PointPasswordDialog'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { microUpdateAgreement } from '@/models/washAgreement'
import { showToast } from '@/platform/dialogs'
import { useLatest, useUntil } from '@/platform/page'
import { sellsInAlipayOnly, tellAlipayOnly } from '../shared/alipayOnly'
import { fileAgreements, recordAgreement } from './agreement'
import { isParked } from './isParked'
import { gantryOrderRequest } from './orderRequest'
import { reportPaid, reportRefusal, reportStep, reportUnordered, reportUnpaid } from './reports'
import { sureButton } from './sureButton'
import { usePayQuestions } from './usePayQuestions'
import type { SureOrder } from './useSureOrder'

export function usePayChain(order: SureOrder, station: StationOfMachine, userId?: Id) {
  const userInfo = useSelector(({ userModel }) => userModel.userInfo)
  const password = usePointPassword()

  // each step has to see the present order, which may have changed while the step before waited
  const now = useLatest(() => order)
  const until = useUntil()
  const questions = usePayQuestions(now)
  /** A new tap ends an older one that is still waiting. */
  const taps = useRef(0)
  // Raising the number on unmount makes a tap that still waits outdated, so it can't order after
  // the page is gone.
  useEffect(() => () => void taps.current++, [])

  const isReady = () => sureButton(now().state).action === 'pay'

  async function waitForCamera(isCurrent: () => boolean) {
    if (now().safety.isSeen) return true
    showToast('检测中，请勿移动车辆')
    reportRefusal('wait_car_info')
    // The plate feeds the discounts, so the price has to be settled again as well. A newer tap
    // ends the wait too, and the next line then returns false.
    await until(() => !isCurrent() || (now().safety.isSeen && now().state.isPriced))
    return isCurrent() && isReady()
  }

  async function settleBank(isCurrent: () => boolean) {
    const isChosen = () => now().discounts.rights.chosen?.payType === enum_micro_pay.PAY_CCB_COUPON
    // With another right or none there is nothing to prove, so the order goes on without a number.
    if (!isChosen()) return { goesOn: true }
    const bankTradeNo = await now().bank.prove(() => isCurrent() && isChosen() && now().purchase.isIdle())
    // The choice is checked again, as the driver may have switched while the bank was asked.
    return { goesOn: !!bankTradeNo && isChosen(), bankTradeNo }
  }

  async function pay() {
    const tap = ++taps.current
    // If a second tap raises the count from 1 to 2, the first one finds 1 !== 2 and stops at its
    // next check.
    const isCurrent = () => tap === taps.current
    reportStep('auto_wash_btn', { vdl_type: '0' })
    if (!(await now().position.arrives())) return
    if (!(await waitForCamera(isCurrent)) || !(await questions.settlePlate()) || !(await questions.agree())) return
    // Not awaited: the promise travels along and is handed to `fileAgreements` once there is an
    // order number.
    const agreed = recordAgreement()
    const payType = await questions.settlePayment()
    if (payType === undefined) return
    if (sellsInAlipayOnly(station)) {
      reportRefusal('not_support_f6')
      return tellAlipayOnly()
    }
    // The promise settles only when `check` calls `next`; until then this tap goes no further.
    await new Promise<void>(next => now().safety.check(next, () => reportRefusal('old_or_pickup')))
    const { goesOn, bankTradeNo } = await settleBank(isCurrent)
    if (!goesOn || !isCurrent()) return
    // the car may have moved while the driver was busy with the bank
    if (bankTradeNo && !(await isParked(station))) return showToast('检测到车辆未停好，请按指引停车')
    // After the bank, the button may not be back at 'pay' yet, so this waits for it. Without a
    // trade number, the next line ends the tap at once instead.
    if (bankTradeNo) await until(() => !isCurrent() || isReady())
    if (!isCurrent() || !isReady()) return
    microUpdateAgreement(userInfo, true)
    place(payType, agreed, bankTradeNo)
  }

  function place(payType: number, agreed: Promise<Id | undefined>, bankTradeNo?: string) {
    // Read once, so that all parts of the request come from the same order.
    const { mode, prices, discounts, points, money, avoidance, deviceNo, purchase } = now()
    if (!mode || !userId) return reportRefusal('model_error')
    const request = gantryOrderRequest({
      station,
      deviceNo,
      mode,
      prices,
      coupon: discounts.coupons.chosen,
      right: discounts.rights.chosen,
      pointsOf: points.used && !money.paysInPartnerPoints ? userId : undefined,
      payType,
      avoidsRoof: avoidance.avoidsRoof,
      userId,
      bankTradeNo,
    })
    const { partnerPoints, phone } = money
    const way = wayToPay({ total: prices.total, payType, partnerPoints, phone, station, askPassword: password.ask })
    const isWallet = way === payByWallet
    // Only the wallet gets the callbacks that report success or failure; another way is passed on
    // as it is.
    const payment = isWallet ? payByWalletTelling({ onPaid: reportPaid, onFailed: reportUnpaid }) : way
    purchase.buy(request, payment, {
      onCreated(orderId) {
        reportStep('save_order', { status: 'success', vdl_type: isWallet ? 'normal' : 'withoutPay' })
        fileAgreements(orderId, userId, agreed)
      },
      onRefused: reportUnordered,
    })
  }

  return { ...questions, pay, password }
}

export type PayChain = ReturnType<typeof usePayChain>
