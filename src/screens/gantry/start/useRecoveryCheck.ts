import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { checkMachineRecoverStatusApi } from '@/api/machines'
import { pages } from '@/constants/pages'
import { showModal } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'

const EVERY = 5000

const STOPPED = 0
const ON_ITS_WAY = 2

/** A machine that stands still over its bay has to go home first. Asked until there is a clear answer. */
export function useRecoveryCheck(deviceNo?: string) {
  const [isSettled, settle] = useState(false)
  const whenOnTop = useWhenOnTop()

  const offer = () =>
    showModal({
      title: '洗车机停止中，请先前往恢复',
      success: ({ confirm }) => confirm && redirectTo(pages.recovery.offer({ deviceNo })),
    })
  /** It may be moving over this driver's car: its stop button is there. */
  const follow = () => redirectTo(pages.recovery.sendHome({ factoryId: deviceNo }))

  usePoll(
    async left => {
      const status = (await dataOf(checkMachineRecoverStatusApi({ deviceNo: deviceNo as string })))?.status
      if (left() || (status !== STOPPED && status !== ON_ITS_WAY)) return
      settle(true)
      whenOnTop(status === STOPPED ? offer : follow)
    },
    deviceNo && !isSettled ? EVERY : null,
  )
}
