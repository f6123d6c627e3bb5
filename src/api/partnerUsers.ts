import { get, post } from './endpoint'
import { rightsItem, type SentRight } from './machineInfo'
import { asSent, code, flag, list, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { sharedOnItsWay } from './sharedOnItsWay'

const partner = record({
  /** The kind of payment that its customers have. */
  thirdPayType: code<number>(),
  /** The driver's id at the partner; empty without a linked account. */
  thirdUserId: text,
  /** Where an account is linked; has a query already. */
  redirectUrl: text,
  supportType: text,
  companyCode: text,
})
export type SentPartner = Sent<typeof partner>
/** A partner company of a station. */
export type IThirdCompanyFactory = ReturnType<typeof partner>
const partners = list(partner)

export const getThirdCompanyFactoryApi = sharedOnItsWay(
  reading(get<{ factoryId: Id; userId?: Id }, Sent<typeof partners>>('/third/thirdCompanyFactory/thirdList'), partners),
)

const partnerPage = record({ uuid: text, redirectUrl: text })
export type SentPartnerPage = Sent<typeof partnerPage>
const partnerPages = list(partnerPage)

/** All partners of a station, each with a page of its own. */
export const getThirdList = reading(
  get<{ factoryId: Id }, Sent<typeof partnerPages>>('/vdl-third/thirdCompanyFactory/getThirdCompanyInfoByFactoryId'),
  partnerPages,
)

/** Reads the user data that a partner's page handed over. */
export const thirdUserDecryptApi = reading(
  post<{ biz_content: string; uuid: string; userId?: Id }, { thirdUserId?: string } | null>('/third/user/decrypt'),
  record({ thirdUserId: text }),
)

export const thirdUserSaveApi = post<{ thirdUserId: string; userId: Id; uuid: string }>('/third/thirdCompanyUser/save')

const partnerRules = list(record({ supportCashPay: flag }))

/** Whether the rest of a price may be paid in money. */
export const getThirdCompanyMessageInfoApi = reading(
  get<{ payType: number }, Sent<typeof partnerRules>>('/third/thirdCompanyMessage/getThirdCompanyMessageInfo'),
  partnerRules,
)

/** The right of the bank's card holders. */
export const getCCBRightsApi = reading(
  get<{ factoryId: Id; mobile: string }, SentRight | null>('/third/ccb/carWashSvcQualfQryToC'),
  rightsItem,
)

const storeUser = record({ success: flag, errCode: asSent<'no_authorized' | string | null | undefined> })

export const getYintaiUser = reading(
  get<{ mobile: string; deviceNo: string }, Sent<typeof storeUser> | null>('/third/taobao/inTimeScUserGet'),
  storeUser,
)

export const setYintaiAuthorize = get<{ mobile: string; deviceNo: string }>('/third/taobao/inTimeScUserAuthorize')
