/*
 * Finds out whether the bank pays for this wash and gets the trade number that proves it. `card`
 * loads the check and the right together, and `useRetry` is given its failure and its reload.
 * `prove` returns a number that `card` already holds; otherwise it opens the bank's page and asks
 * for the result until there is one or nobody wants it any more.
 */
import { useEffect, useRef } from 'react'
import { dataOf } from '@/api/answer'
import type { RightsItem } from '@/api/machineInfo'
import { getCCBCheckStatusApi, microGetCCBWashSvcQualfQryApi, microgetReqH5Param } from '@/api/partnerPayments'
import { getCCBRightsApi } from '@/api/partnerUsers'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { enum_micro_pay, enum_third_pay_type } from '@/constants/payment'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import type { StationOfMachine } from '@/models/machineStation'
import { showLoading, showModal, showToast } from '@/platform/dialogs'
import { navigateBack, navigateTo } from '@/platform/navigation'
import { topPage } from '@/platform/pageStack'
import { inShortTime } from '@/utils/inTime'
import { reportBankRight, reportRefusal } from './reports'

const EVERY = 5000
const HAS_RESULT = 1

/**
 * Stands in for the right when the check has answered but the request for the right has brought
 * nothing.
 */
const ownRight: RightsItem = {
  equitiesName: '建行汽车卡洗车权益',
  payType: enum_micro_pay.PAY_CCB_COUPON,
  discountPrice: 0,
  isUseful: true,
  carNo: '',
  disableUsedReason: '',
}

const pause = () => new Promise(resolve => setTimeout(resolve, EVERY))

interface BankRightFor {
  station?: StationOfMachine
  userId?: Id
  phone?: string
}

/** A bank pays for the washes of its customers, who have to prove each time who they are. */
export function useBankRight({ station, userId, phone }: BankRightFor) {
  const isTaken = !!userId && !!phone && !!station?.thirdPay?.includes(enum_third_pay_type.THIRD_PAY_CCB)
  const query = { factoryId: station?.id ?? '', mobile: phone ?? '' }
  const card = useLoad(isTaken ? `${station?.id} ${phone}` : undefined, async () => {
    const asked = [
      inShortTime(dataOf(microGetCCBWashSvcQualfQryApi(query))),
      inShortTime(dataOf(getCCBRightsApi(query))),
    ] as const
    // A failure becomes null here, so that one failed request doesn't spoil the other's answer.
    // `asked` keeps the original promises, whose rejection makes the load fail below.
    const [check, right] = await Promise.all([asked[0].catch(() => null), asked[1].catch(() => null)])
    // one answer is enough to know the right; without any, what has failed is asked for again
    if (!check && !right) await Promise.all(asked)
    // Any other type gives an empty proof: no number, so `prove` will open the bank's page.
    const proof = check?.type === HAS_RESULT ? check.result : {}
    // A refused result can carry a number too, which must not count as proof.
    const tradeNo = proof.isRefused ? undefined : proof.tradeNo
    if (check) reportBankRight(!!tradeNo)
    return { right: right ?? (check ? ownRight : undefined), tradeNo }
  })
  useRetry(card.failed, card.reload)
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])

  async function openCheck(isWanted: () => boolean) {
    const endLoading = showLoading('洗车权益认证中')
    const webUrl = await dataOf(microgetReqH5Param(query)).catch(() => null)
    endLoading()
    // The driver may have changed the choice during the request, so the bank's page must not open
    // then. The loading sign has to end before this return.
    if (!isWanted()) return false
    reportRefusal(webUrl ? 'goto_ccb' : 'ccb_error')
    if (webUrl) navigateTo(pages.bankCheck({ webUrl }))
    else showToast('认证异常，请尝试其他支付方式！')
    return !!webUrl
  }

  /** Undefined if the bank refuses, or if the driver chooses another way to pay. */
  async function prove(isWanted: () => boolean) {
    if (card.data?.tradeNo) return card.data.tradeNo
    if (!(await openCheck(isWanted))) return undefined
    // There is no limit on the rounds: only a result, leaving the page or `isWanted` ends them. A
    // failed request counts as no result yet and is repeated after 5000 ms.
    while (isMounted.current && isWanted()) {
      const proof = (await dataOf(getCCBCheckStatusApi()).catch(() => null)) ?? {}
      if (proof.tradeNo || proof.isRefused) {
        // The driver may have left the bank's page already; going back then would close the wrong
        // page.
        if (topPage()?.path === pages.bankCheck()) navigateBack()
        if (proof.isRefused && proof.tradeNo) showModal('洗车权益校验失败，请重新扫码！')
        return proof.isRefused ? undefined : proof.tradeNo
      }
      await pause()
    }
    return undefined
  }
  // Where the bank's right isn't offered, it counts as known at once, so the price doesn't wait
  // for it.
  return { right: card.data?.right, isKnown: !isTaken || card.settled, prove, reload: card.reload }
}
