/*
 * Takes a tap on the pay button through all that has to be settled before an order is placed.
 * `pay` waits for the camera, asks about plate and agreement, settles the way to pay, runs the
 * safety check and lets the bank prove its part; then `place` hands the request to the purchase.
 * The questions are promises answered by the sheets, so the chain may rest for long, and its steps
 * read the order afresh through `now()`. A counter of taps tells a chain that it is outdated.
 */
import { useEffect, useRef, useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useQuestion } from '@/components/dialog/useQuestion'
import { enum_micro_pay } from '@/constants/payment'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { microUpdateAgreement } from '@/models/washAgreement'
import { showToast } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'
import { wayToPay } from '@/wash/machineWash/machineOrder'
import { usePointPassword } from '@/wash/machineWash/PointPasswordDialog'
import { payObstacle } from '@/wash/machineWash/payType'
import { plateRightToBind, SMOOTH_RIGHT } from '@/wash/order/boundRights'
import { payByWallet, payByWalletOr } from '@/wash/payment/waysToPay'
import { sellsInAlipayOnly, tellAlipayOnly } from '../shared/alipayOnly'
import { fileAgreements, recordAgreement } from './agreement'
import { isParked } from './isParked'
import { gantryOrderRequest } from './orderRequest'
import { reportRefusal, reportStep, reportUnpaid } from './reports'
import { sureButton } from './sureButton'
import type { SureOrder } from './useSureOrder'

/**
 * Milliseconds between two looks at the order while a loop waits for it to change.
 */
const GLANCE = 100

const pause = () => new Promise(resolve => setTimeout(resolve, GLANCE))

/** What stands between a tap on the pay button and the order, one question after the other. */
export function usePayChain(order: SureOrder, station: StationOfMachine, userId?: Id) {
  const userInfo = useSelector(({ userModel }) => userModel.userInfo)
  const accepted = Number(userInfo.attentionStatus) === 1
  // Undefined until the driver touches the tick; up to then the user's kept acceptance counts. An
  // explicit false wins over that acceptance, as `??` passes over undefined but not false.
  const [ticked, tick] = useState<boolean>()
  const isAgreed = ticked ?? accepted
  const plateOf = useQuestion<string | 'later', RightsItem>()
  const agreement = useQuestion<true>()
  const payment = useQuestion<number>()
  const password = usePointPassword()

  // each step looks at the order as it stands by then
  const now = useLatest(() => order)
  /** The latest tap counts; an older one that still waits for something ends. */
  const taps = useRef(0)
  // Leaving the page raises the counter as well, so a loop that still waits comes to its end.
  useEffect(() => () => void taps.current++, [])

  /** The car stands ready, nothing is being ordered, and the price is known. */
  const isReady = () => sureButton(now().state).action === 'pay'

  // With a plate already seen there is no wait. Otherwise it waits for the price too, since the
  // plate goes into the discounts, and then asks once more whether the order can be paid.
  async function waitForCamera(isCurrent: () => boolean) {
    if (now().safety.isSeen) return true
    showToast('检测中，请勿移动车辆')
    reportRefusal('wait_car_info')
    while (isCurrent() && !(now().safety.isSeen && now().state.isPriced)) await pause()
    return isCurrent() && isReady()
  }

  /** Whether to go on without a plate for the driver's unlimited right. */
  async function settlePlate() {
    const { discounts, prices, safety } = now()
    const { offered, chosen } = discounts.rights
    // A wash that costs nothing needs no right, so nobody is asked for a plate.
    const right = prices.total > 0 && plateRightToBind(offered, safety.plate, chosen, SMOOTH_RIGHT)
    if (!right) return true
    // Only 'later' lets the chain go on. A plate that was bound ends it, and the driver taps
    // again.
    return (await plateOf.ask(right)) === 'later'
  }

  // A yes is kept as the tick, so the next tap doesn't ask again.
  async function agree() {
    if (isAgreed) return true
    const answer = await agreement.ask(undefined)
    if (answer) tick(true)
    return !!answer
  }

  /** The way to pay, or nothing when the driver has to choose again. */
  async function settlePayment() {
    const { prices, money, payType: preset, options } = now()
    const { total } = prices
    const isMoney = total > 0 && !money.paysInPartnerPoints
    if (isMoney) reportStep('pay_method_click')
    // Money is asked for with each tap, even if a way to pay is preset. A free wash, or one paid
    // in partner points, takes the preset without a question.
    const payType = isMoney ? await payment.ask(undefined) : preset
    if (isMoney && payType === undefined) return undefined
    const lacksPoints = total > 0 && money.paysInPartnerPoints && !options[0]?.enable
    const obstacle = lacksPoints
      ? '易捷积分不足，无法洗车'
      : payObstacle({ payType, total, restAmount: money.restAmount })
    // An order without a preset still needs a number here, because `pay` reads undefined as a
    // stop.
    if (!obstacle) return payType ?? enum_micro_pay.WXPAY_APP
    showToast(obstacle)
    reportRefusal(payType === enum_micro_pay.BALANCE_PAY ? 'insufficient_balance' : 'no_pay_type')
    return undefined
  }

  /** With which the bank pays; nothing when it doesn't. */
  async function settleBank(isCurrent: () => boolean) {
    // A function, not a value: the driver may choose another right while the bank is at work, and
    // then its proof no longer counts.
    const isChosen = () => Number(now().discounts.rights.chosen?.payType) === enum_micro_pay.PAY_CCB_COUPON
    if (!isChosen()) return { goesOn: true }
    const bankTradeNo = await now().bank.prove(() => isCurrent() && isChosen() && now().purchase.isIdle())
    return { goesOn: !!bankTradeNo && isChosen(), bankTradeNo }
  }

  async function pay() {
    // If a second tap makes the counter 2, the first chain compares 1 with 2 and stops at its next
    // check.
    const tap = ++taps.current
    const isCurrent = () => tap === taps.current
    reportStep('auto_wash_btn', { vdl_type: '0' })
    if (!(await waitForCamera(isCurrent)) || !(await settlePlate()) || !(await agree())) return
    // Not awaited, so that the driver doesn't wait for it; the promise travels on and is filed
    // with the order once there is an id.
    const agreed = recordAgreement()
    const payType = await settlePayment()
    if (payType === undefined) return
    if (sellsInAlipayOnly(station)) {
      reportRefusal('not_support_f6')
      return tellAlipayOnly()
    }
    // The check gets the promise's own resolver as its callback, and the chain rests until that is
    // called.
    await new Promise<void>(now().safety.check)
    const { goesOn, bankTradeNo } = await settleBank(isCurrent)
    if (!goesOn || !isCurrent()) return
    // the car may have moved while the bank or the driver took their time
    if (bankTradeNo && !(await isParked(station))) return showToast('检测到车辆未停好，请按指引停车')
    // With a bank trade number the chain waits until the order can be paid again; without one, the
    // next line ends it at once.
    while (isCurrent() && bankTradeNo && !isReady()) await pause()
    if (!isCurrent() || !isReady()) return
    microUpdateAgreement(userInfo, true)
    place(payType, agreed, bankTradeNo)
  }

  // Reads the order a single time, so mode, prices and discounts in the request belong together.
  function place(payType: number, agreed: Promise<Id | undefined>, bankTradeNo?: string) {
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
    // Recognised by comparing functions, so `wayToPay` has to return `payByWallet` itself, not a
    // wrapper around it.
    const isWallet = way === payByWallet
    purchase.buy(request, isWallet ? payByWalletOr(reportUnpaid) : way, orderId => {
      reportStep('save_order', { status: 'success', vdl_type: isWallet ? 'normal' : 'withoutPay' })
      fileAgreements(orderId, userId, agreed)
    })
  }

  // `isAgreed` keeps its old value within this call, so the report carries the new state:
  // unticking sends 'false'.
  function switchTick() {
    tick(!isAgreed)
    reportStep('agreement_click', { status: String(!isAgreed) })
  }
  return { pay, isAgreed, switchTick, plateOf, agreement, payment, password }
}

export type PayChain = ReturnType<typeof usePayChain>
