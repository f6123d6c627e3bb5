import { dataOf } from '@/api/answer'
import { microGetGrantStatusApi } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'

/** The operator can allow a driver to order from any place, or to wash a pickup. */
export const GRANTS = { anyPlace: 1, pickup: 2 } as const

export function useGrant(deviceNo: string | undefined, userId: Id | undefined, type: 1 | 2) {
  const grant = useLoad(deviceNo && `${deviceNo} ${userId}`, () =>
    dataOf(microGetGrantStatusApi({ deviceNo: deviceNo as string, type })),
  )
  return { isGranted: !!grant.data?.grantStatus, isKnown: grant.settled }
}
