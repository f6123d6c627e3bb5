import { useEffect, useRef } from 'react'
import { MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import { pages } from '@/constants/pages'
import type { MachineStatus } from '@/machine/state/machineStatus'
import { backTo } from '@/platform/navigation'
import { usePageModal, usePageParams, usePageShow, usePageShown, useWhenOnTop } from '@/platform/page'

export function useWayBack() {
  const { modeId, ...query } = usePageParams()
  return () => backTo(pages.gantry.start(query))
}

interface Guarded {
  machine: MachineStatus
  isOrdering: boolean
}

/** In any other step, the machine may stand over the car, and the driver must not be told to move. */
export const hasMoved = ({ step }: MachineStatus) => step === Step.STEP_PARKING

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
