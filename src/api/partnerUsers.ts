/*
 * Calls about partner companies whose accounts, rights or payments drivers can use. The lists and
 * records pass through readers; the calls that only save or authorize have none. Linking an
 * account takes two steps: `thirdUserDecryptApi` turns the partner's content into a `thirdUserId`,
 * which `thirdUserSaveApi` then stores for the user under the same `uuid`.
 */
import { get, post } from './endpoint'
import { rightsItem, type SentRight } from './machineInfo'
import { asSent, code, flag, list, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { sharedOnItsWay } from './sharedOnItsWay'

const partner = record({
  thirdPayType: code<number>(),
  thirdUserId: text,
  /** The page on which drivers link their account; the address already contains a query. */
  redirectUrl: text,
  supportType: text,
  companyCode: text,
})
export type SentPartner = Sent<typeof partner>
export type IThirdCompanyFactory = ReturnType<typeof partner>
const partners = list(partner)

export const getThirdCompanyFactoryApi = sharedOnItsWay(
  reading(get<{ factoryId: Id; userId?: Id }, Sent<typeof partners>>('/third/thirdCompanyFactory/thirdList'), partners),
)

/**
 * Fields other than these two are dropped from the answer.
 */
const partnerPage = record({ uuid: text, redirectUrl: text })
export type SentPartnerPage = Sent<typeof partnerPage>
const partnerPages = list(partnerPage)

export const getThirdList = reading(
  get<{ factoryId: Id }, Sent<typeof partnerPages>>('/vdl-third/thirdCompanyFactory/getThirdCompanyInfoByFactoryId'),
  partnerPages,
)

/**
 * A missing `thirdUserId` reads as empty text, so check for that before saving it.
 */
export const thirdUserDecryptApi = reading(
  post<{ biz_content: string; uuid: string; userId?: Id }, { thirdUserId?: string } | null>('/third/user/decrypt'),
  record({ thirdUserId: text }),
)

export const thirdUserSaveApi = post<{ thirdUserId: string; userId: Id; uuid: string }>('/third/thirdCompanyUser/save')

const partnerRules = list(record({ supportCashPay: flag }))

export const getThirdCompanyMessageInfoApi = reading(
  get<{ payType: number }, Sent<typeof partnerRules>>('/third/thirdCompanyMessage/getThirdCompanyMessageInfo'),
  partnerRules,
)

/**
 * Uses the reader of a machine's rights, so changes to `rightsItem` also change this answer.
 */
export const getCCBRightsApi = reading(
  get<{ factoryId: Id; mobile: string }, SentRight | null>('/third/ccb/carWashSvcQualfQryToC'),
  rightsItem,
)

/**
 * The type of `errCode` comes down to any string, so the compiler won't notice a misspelt
 * 'no_authorized'.
 */
const storeUser = record({ success: flag, errCode: asSent<'no_authorized' | string | null | undefined> })

export const getYintaiUser = reading(
  get<{ mobile: string; deviceNo: string }, Sent<typeof storeUser> | null>('/third/taobao/inTimeScUserGet'),
  storeUser,
)

/**
 * Takes the same query as `getYintaiUser`.
 */
export const setYintaiAuthorize = get<{ mobile: string; deviceNo: string }>('/third/taobao/inTimeScUserAuthorize')
