import { dataOf } from '@/api/answer'
import { microGetGrantStatusApi } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'

/** The exceptions that the operator has made for the driver at a machine. */
export const GRANTS = { anyPlace: 1, pickup: 2 } as const

/** Whether the driver has one of them; unknown until the service has answered. */
export function useGrant(deviceNo: string | undefined, userId: Id | undefined, type: 1 | 2) {
  const grant = useLoad(deviceNo && `${deviceNo} ${userId}`, () =>
    dataOf(microGetGrantStatusApi({ deviceNo: deviceNo as string, type })),
  )
  return { isGranted: !!grant.data?.grantStatus, isKnown: grant.settled }
}
