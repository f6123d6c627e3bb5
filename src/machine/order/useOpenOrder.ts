import { useEffect, useRef } from 'react'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { redirectTo } from '@/platform/navigation'
import { useLatest, usePageShown, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { useReturn } from '@/platform/useReturn'
import { inBayServiceAddress } from '@/running/inBay'
import { findOpenOrder } from './lastOrder'

/** In milliseconds. The service may hear of the wash later than the machine, so it is asked again. */
const EVERY = 10_000

interface OpenOrderFor {
  station?: StationOfMachine
  userId?: Id
  onStarting: (orderId: Id) => void
  /** Without it, unpaid orders aren't cancelled. */
  isBuying?: () => boolean
}

/** Nothing may be sold before `isChecked` is true. */
export function useOpenOrder({ station, userId, onStarting, isBuying = () => true }: OpenOrderFor) {
  const open = useLoad(station && userId ? `${station.id} ${userId}` : undefined, () =>
    findOpenOrder(station as StationOfMachine, isBuying),
  )
  const whenOnTop = useWhenOnTop()
  const lead = useLatest(({ stage, order }: NonNullable<typeof open.data>) => {
    const { orderId, factoryNo } = order
    if (stage === 'starting') return onStarting(orderId)
    redirectTo(inBayServiceAddress(order, factoryNo) ?? pages.orders.running({ service: true, orderId }))
  })
  // the driver may have paid on another page or phone
  useReturn(usePageShown(), open.reload)
  const found = open.data
  /** The last order to which the driver was led. A driver who comes back isn't led there again. */
  const led = useRef('')
  useEffect(() => {
    const way = found && `${found.stage} ${found.order.orderId}`
    if (!way || way === led.current) return
    led.current = way
    whenOnTop(() => lead(found))
  }, [found, lead, whenOnTop])
  const isStarting = found?.stage === 'starting'
  return {
    isChecked: (open.settled || found !== undefined) && (!found || isStarting),
    paidModeId: isStarting ? found.order.orderContent?.skuId : undefined,
    lookAgain: open.repeat,
  }
}

/** For a machine that this page hasn't started. The driver may have done so on another phone. */
export function useWorkElsewhere(isAtWork: boolean | undefined, { lookAgain }: ReturnType<typeof useOpenOrder>) {
  usePoll(lookAgain, isAtWork ? EVERY : null)
}
