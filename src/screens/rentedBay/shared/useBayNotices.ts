import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import type { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi } from '@/api/bay'
import { updateWashOrderStatusApi } from '@/api/bayOrders'
import { ArmWork } from '@/constants/machine'
import { isAtRest } from '@/machine/state/useArm'
import { useFaultNotice } from '@/machine/state/useFaultNotice'
import { showLoading, showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { inShortTime } from '@/utils/inTime'
import type { NoticeActions, NoticeKind } from './BayNotice'

interface NoticesOf {
  stationId: string
  orderId: string
  paidUntil: number
  isExtending: boolean
  workStatus?: ArmWork
  isSilent?: boolean
  onClose: () => void
  onExtend: () => void
  readOrder: () => void
  leave: () => void
  reset: (code: '3' | '4') => Promise<boolean>
}

export function useBayNotices(options: NoticesOf) {
  const { stationId, orderId, paidUntil, isExtending, workStatus, onClose, onExtend, readOrder, leave, reset } = options
  const isOnTop = useIsOnTop()
  const [told, tell] = useState<NoticeKind>()
  const open = (kind: NoticeKind) => isOnTop() && tell(kind)
  function close() {
    tell(undefined)
    onClose()
  }
  const isAboutOrder = told === 'serviceEnd' || told === 'timeEnd'
  const isHidden = useFaultNotice(isAboutOrder ? undefined : told, options, () => tell(undefined))
  // the notice would cover the pause button of a washing arm, or let the driver end time that was paid for since
  const isHeld = told === 'timeEnd' && (!isAtRest(workStatus) || isExtending || Date.now() < paidUntil)

  // the overlay doesn't stop the second of two quick taps
  const isEnding = useRef(false)
  /** The dialog that asked for the end stays open until the order has ended. */
  async function end(abnormalEndStatus: boolean, prepare?: () => Promise<unknown>) {
    if (isEnding.current) return
    isEnding.current = true
    const endLoading = showLoading('正在结束订单...')
    await prepare?.()
    const refusal = await dataOf(updateWashOrderStatusApi({ orderId, abnormalEndStatus })).then(
      () => undefined,
      failureText,
    )
    endLoading()
    isEnding.current = false
    // the order may have ended although the answer was lost
    readOrder()
    if (refusal) showToast(refusal)
    else close()
  }

  async function resetIfHalted() {
    const device = await inShortTime(dataOf(getDeviceInfoClientApi({ stationId }))).catch(() => undefined)
    const work = device?.workStatus
    if (work === ArmWork.stopped || work === ArmWork.paused) await reset('4')
  }

  const actions: NoticeActions = {
    close,
    leave,
    extend() {
      close()
      onExtend()
    },
    endOrder: () => end(false),
    async reset() {
      if (await reset('3')) close()
    },
    // the driver gets the money back even if the machine can't be reset
    resetAndEnd: () => end(true, resetIfHalted),
  }

  function hear(message: ReturnType<typeof readArmEvent>) {
    // a reset settles faults, but a notice about the order stays
    if (message === 'resetDone') isAboutOrder || close()
    else if (message === 'resetFirst') showToast('请复位后再试')
    else if (message) open(message)
  }
  return { kind: isHeld || isHidden ? undefined : told, open, hear, actions }
}
