import { get, post } from './endpoint'
import type { Id } from './records'

/** A driver's points at the fuel company. */
export interface PartnerPoints {
  pcitcUserId?: string
  /** 0: paying needs the trading password. */
  withoutPwd: number
  point: number
}

interface PointsPayment {
  orderId: Id
  phone: string
  withoutPwd: number
  pcitcUserId: string
  factoryId: Id
  tradingPwd?: string
}

/** The bank's car-wash right. The result is JSON text with `useStatus` and `tradeNo`. */
export const microGetCCBWashSvcQualfQryApi = get<
  { factoryId: Id; mobile: string },
  { type: number; result?: string } | null
>('/third/ccb/carWashSvcQualfQry')

/** The bank's page where a driver proves who they are. */
export const microgetReqH5Param = get<{ factoryId: Id; mobile: string }, string | null>('/third/ccb/getReqH5Param')

/** What became of that, as JSON text: `useStatus` 1 with a `tradeNo` is proof, 0 with one a refusal. */
export const getCCBCheckStatusApi = get<void, string | null>('/third/ccb/getUseTicketStatus')

export const getMemberCodeAndPoints = get<{ mobile: string; factoryId: Id }, PartnerPoints | null>(
  '/third/anHuiShiHua/getMemberCodeAndPoints',
)

export const anHuiShiHuaconsume = post<PointsPayment>('/third/anHuiShiHua/consume')
