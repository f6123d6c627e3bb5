import { useEffect } from 'react'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { redirectTo } from '@/platform/navigation'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { inBayServiceAddress, orderItem } from '@/running/inBay'
import { findOpenOrder } from './lastOrder'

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
  const found = open.data
  useEffect(() => {
    if (found) whenOnTop(() => lead(found))
  }, [found, lead, whenOnTop])
  const isStarting = found?.stage === 'starting'
  return {
    isChecked: open.settled && (!found || isStarting),
    /** Of the wash that is paid and waits for its machine. */
    paidModeId: isStarting ? orderItem(found.order).skuId : undefined,
  }
}
