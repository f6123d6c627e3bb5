import { get, post } from './endpoint'
import type { RightsItem } from './machineInfo'
import type { Id } from './records'

/** A partner company of a station. */
export interface IThirdCompanyFactory {
  /** The partner's letter among the station's payments. */
  thirdPayType: string
  /** The driver's id at the partner; empty without a linked account. */
  thirdUserId?: string
  /** Where an account is linked; has a query already. */
  redirectUrl?: string
  supportType?: string
  companyCode?: string
}

export const getThirdCompanyFactoryApi = get<{ factoryId: Id; userId?: Id }, IThirdCompanyFactory[] | null>(
  '/third/thirdCompanyFactory/thirdList',
)

/** All partners of a station, each with a page of its own. */
export const getThirdList = get<{ factoryId: Id }, { uuid: string; redirectUrl?: string }[] | null>(
  '/vdl-third/thirdCompanyFactory/getThirdCompanyInfoByFactoryId',
)

/** Reads the user data that a partner's page handed over. */
export const thirdUserDecryptApi = post<
  { biz_content: string; uuid: string; userId?: Id },
  { thirdUserId?: string } | null
>('/third/user/decrypt')

export const thirdUserSaveApi = post<{ thirdUserId: string; userId: Id; uuid: string }>('/third/thirdCompanyUser/save')

/** Whether the rest of a price may be paid in money. */
export const getThirdCompanyMessageInfoApi = get<{ payType: number }, { supportCashPay?: boolean }[] | null>(
  '/third/thirdCompanyMessage/getThirdCompanyMessageInfo',
)

/** The right of the bank's card holders. */
export const getCCBRightsApi = get<{ factoryId: Id; mobile: string }, RightsItem | null>(
  '/third/ccb/carWashSvcQualfQryToC',
)

export const getYintaiUser = get<
  { mobile: string; deviceNo: string },
  { success: boolean; errCode?: 'no_authorized' | string } | null
>('/third/taobao/inTimeScUserGet')

export const setYintaiAuthorize = get<{ mobile: string; deviceNo: string }>('/third/taobao/inTimeScUserAuthorize')
