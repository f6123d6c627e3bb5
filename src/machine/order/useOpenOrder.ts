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

/** A look may fail, or the service know of the wash later than the machine. */
const EVERY = 10_000

interface OpenOrderFor {
  station?: StationOfMachine
  /** Nobody for a guest, who has no orders. */
  userId?: Id
  /** The driver has paid here and the machine hasn't started: a second order would be paid twice. */
  onStarting: (orderId: Id) => void
  /** An order of this screen is being paid. Where that can't be told, an unpaid one is left alone. */
  isBuying?: () => boolean
}

/** Leads a driver whose last order isn't over back to it. Until `isChecked` nothing may be sold. */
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
  // the driver may have paid, or the machine begun, on another page or phone
  useReturn(usePageShown(), open.reload)
  const found = open.data
  /** Who comes back from there isn't sent again. */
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
    /** Of the wash that is paid and waits for its machine. */
    paidModeId: isStarting ? found.order.orderContent?.skuId : undefined,
    lookAgain: open.repeat,
  }
}

/** A machine moves that this screen hasn't started: the driver's other phone may have, and the stop button is there. */
export function useWorkElsewhere(isAtWork: boolean | undefined, { lookAgain }: ReturnType<typeof useOpenOrder>) {
  usePoll(lookAgain, isAtWork ? EVERY : null)
}
