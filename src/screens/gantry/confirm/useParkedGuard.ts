import { useEffect, useRef } from 'react'
import { MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import { pages } from '@/constants/pages'
import type { MachineStatus } from '@/machine/state/machineStatus'
import { backTo } from '@/platform/navigation'
import { usePageModal, usePageParams, usePageShow, usePageShown, useWhenOnTop } from '@/platform/page'

/** Leads back to where the car is guided in and the mode is chosen. */
export function useWayBack() {
  const { modeId, ...query } = usePageParams()
  return () => backTo(pages.gantry.start(query))
}

interface Guarded {
  machine: MachineStatus
  /** An order waits for the machine: whoever left now would lose it. */
  isOrdering: boolean
}

/**
 * As far as the machine says; one that is silent moves no car. A machine that is at work, in alarm or stopped has it under
 * itself: nobody is to move then.
 */
export const hasMoved = ({ step }: MachineStatus) => step === Step.STEP_PARKING

/** A car that has left its place is guided in again. Told once each time the page is shown. */
export function useParkedGuard({ machine, isOrdering }: Guarded) {
  const goBack = useWayBack()
  const shown = usePageShown()
  const whenOnTop = useWhenOnTop()
  const ask = usePageModal()
  const wasTold = useRef(false)
  usePageShow(() => {
    wasTold.current = false
  })
  const isAway = hasMoved(machine)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the way back doesn't call for another notice
  useEffect(() => {
    if (!isAway || !shown || isOrdering || wasTold.current) return
    wasTold.current = true
    ask({
      content: '检测到车辆未停好，请按指引停车',
      confirmText: '重新停车',
      confirmColor: '#FF8038',
      showCancel: false,
      complete: () => whenOnTop(goBack),
    })
  }, [isAway, shown, isOrdering, whenOnTop, ask])
}
