import { readProof } from './bankProof'
import { get, post } from './endpoint'
import { number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const partnerPoints = record({
  pcitcUserId: text,
  /** 0: paying needs the trading password. */
  withoutPwd: number,
  point: number,
})
export type SentPartnerPoints = Sent<typeof partnerPoints>
/** A driver's points at the fuel company. */
export type PartnerPoints = ReturnType<typeof partnerPoints>

interface PointsPayment {
  orderId: Id
  phone: string
  withoutPwd?: number
  pcitcUserId: string
  factoryId: Id
  tradingPwd?: string
}

/** What the bank knows of a driver who wants its car-wash right; type 1 comes with a result. */
const bankCheck = record({ type: number, result: readProof })

export const microGetCCBWashSvcQualfQryApi = reading(
  get<{ factoryId: Id; mobile: string }, Sent<typeof bankCheck> | null>('/third/ccb/carWashSvcQualfQry'),
  bankCheck,
)

/** The bank's page where a driver proves who they are. */
export const microgetReqH5Param = get<{ factoryId: Id; mobile: string }, string | null>('/third/ccb/getReqH5Param')

/** What became of that. */
export const getCCBCheckStatusApi = reading(get<void, string | null>('/third/ccb/getUseTicketStatus'), readProof)

export const getMemberCodeAndPoints = reading(
  get<{ mobile: string; factoryId: Id }, SentPartnerPoints | null>('/third/anHuiShiHua/getMemberCodeAndPoints'),
  partnerPoints,
)

export const anHuiShiHuaconsume = post<PointsPayment>('/third/anHuiShiHua/consume')
