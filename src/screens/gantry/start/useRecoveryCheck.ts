import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { checkMachineRecoverStatusApi } from '@/api/machines'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageModal, usePageShow, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'

const EVERY = 5000

const STOPPED = 0
const ON_ITS_WAY = 2

/** A machine that has stopped in the middle has to move back to its place before the next wash. */
export function useRecoveryCheck(deviceNo?: string) {
  const [stage, setStage] = useState<'open' | 'asked' | 'settled'>('open')
  const whenOnTop = useWhenOnTop()
  const ask = usePageModal()
  // another page has closed the question before the driver answered it
  usePageShow(() => setStage(before => (before === 'asked' ? 'open' : before)))

  function offer() {
    setStage('asked')
    ask({
      title: '洗车机停止中，请先前往恢复',
      success: ({ confirm }) => confirm && redirectTo(pages.recovery.offer({ deviceNo })),
      complete: () => setStage('settled'),
    })
  }
  /** The machine may be moving over this driver's car, and that page has the stop button. */
  function follow() {
    setStage('settled')
    whenOnTop(() => redirectTo(pages.recovery.sendHome({ factoryId: deviceNo })))
  }

  usePoll(
    async left => {
      const status = (await dataOf(checkMachineRecoverStatusApi({ deviceNo: deviceNo as string })))?.status
      if (left()) return
      if (status === STOPPED) offer()
      if (status === ON_ITS_WAY) follow()
    },
    deviceNo && stage === 'open' ? EVERY : null,
  )
}
