import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import type { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi } from '@/api/bay'
import { updateWashOrderStatusApi } from '@/api/bayOrders'
import { ArmWork } from '@/constants/machine'
import { showLoading, showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { inShortTime, inTime } from '@/utils/inTime'
import type { NoticeActions, NoticeKind } from './BayNotice'

interface NoticesOf {
  stationId: string
  orderId: string
  /** The end of the paid time. */
  paidUntil: number
  /** More time is being paid for. */
  isExtending: boolean
  /** The arm may be washing. */
  mayWash: boolean
  /** Closes what else is open on the page. */
  onClose: () => void
  onExtend: () => void
  readOrder: () => void
  leave: () => void
  /** Sends the machine back to its place; completes with whether the command has arrived. */
  reset: (code: '3' | '4') => Promise<boolean>
}

/** The dialogs of a running order and what their buttons do. Only the page on top raises one. */
export function useBayNotices(options: NoticesOf) {
  const { stationId, orderId, paidUntil, isExtending, mayWash, onClose, onExtend, readOrder, leave, reset } = options
  const isOnTop = useIsOnTop()
  const [told, tell] = useState<{ kind: NoticeKind; paidUntil: number }>()
  const open = (kind: NoticeKind) => isOnTop() && tell({ kind, paidUntil })
  function close() {
    tell(undefined)
    onClose()
  }
  // it would lie over the pause of an arm that washes on, or have the driver throw away time that was paid for since
  const isHeld = told?.kind === 'timeEnd' && (mayWash || isExtending || told.paidUntil !== paidUntil)

  // the overlay alone would let the second of two quick taps through
  const isEnding = useRef(false)
  /** A dialog that asked for it stays until the order has ended. */
  async function end(abnormalEndStatus: boolean, prepare?: () => Promise<unknown>) {
    if (isEnding.current) return
    isEnding.current = true
    const endLoading = showLoading('正在结束订单...')
    await prepare?.()
    const refusal = await inTime(dataOf(updateWashOrderStatusApi({ orderId, abnormalEndStatus }))).then(
      () => undefined,
      failureText,
    )
    endLoading()
    isEnding.current = false
    // also after a failure: the order may have ended although the answer was lost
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
    // a machine that can't be reset is no reason to keep the money
    resetAndEnd: () => end(true, resetIfHalted),
  }

  /** Tells the driver what the controller has reported. */
  function hear(message: ReturnType<typeof readArmEvent>) {
    // a machine that is back in its place settles faults, and nothing about the order
    const isAboutOrder = told?.kind === 'serviceEnd' || told?.kind === 'timeEnd'
    if (message === 'resetDone') isAboutOrder || close()
    else if (message === 'resetFirst') showToast('请复位后再试')
    else if (message) open(message)
  }
  return { kind: isHeld ? undefined : told?.kind, open, hear, actions }
}
