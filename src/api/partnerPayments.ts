import { readProof } from './bankProof'
import { get, PATIENT, post } from './endpoint'
import { number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const partnerPoints = record({
  pcitcUserId: text,
  /** 0: the driver has to enter the trading password. */
  withoutPwd: number,
  point: number,
})
export type SentPartnerPoints = Sent<typeof partnerPoints>
export type PartnerPoints = ReturnType<typeof partnerPoints>

interface PointsPayment {
  orderId: Id
  phone: string
  withoutPwd?: number
  pcitcUserId: string
  factoryId: Id
  tradingPwd?: string
}

/** The bank's check of a driver who wants its car-wash right. Only type 1 has a result. */
const bankCheck = record({ type: number, result: readProof })

export const microGetCCBWashSvcQualfQryApi = reading(
  get<{ factoryId: Id; mobile: string }, Sent<typeof bankCheck> | null>('/third/ccb/carWashSvcQualfQry'),
  bankCheck,
)

/** The address of the bank's page on which drivers prove who they are. */
export const microgetReqH5Param = get<{ factoryId: Id; mobile: string }, string | null>('/third/ccb/getReqH5Param')

export const getCCBCheckStatusApi = reading(get<void, string | null>('/third/ccb/getUseTicketStatus'), readProof)

export const getMemberCodeAndPoints = reading(
  get<{ mobile: string; factoryId: Id }, SentPartnerPoints | null>('/third/anHuiShiHua/getMemberCodeAndPoints'),
  partnerPoints,
)

export const anHuiShiHuaconsume = post<PointsPayment>('/third/anHuiShiHua/consume', PATIENT)
