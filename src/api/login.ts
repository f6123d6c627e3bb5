import { APPLICATION } from '@/constants/client'
import type { enum_credit_rating, enum_sex } from '@/constants/userRecord'
import { type Answer, codeOf } from './answer'
import { get, PATIENT, post } from './endpoint'
import { code, driverId, flag, maybe, number, reading, text, textCode } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

export interface SentLogin {
  userInfo: { userId: Id; keyValueMap?: Record<string, string | number | null> | null }
  avatar?: string
  userName?: string
  nickName?: string
  phone?: string
  jsessionid?: string
  accessToken?: string
}

const name = maybe(text)
const rating = textCode<enum_credit_rating>()
const sex = code<enum_sex>()

function driverOf({ userInfo, ...driver }: SentLogin) {
  const more = userInfo.keyValueMap ?? {}
  return {
    userId: driverId(userInfo.userId),
    username: name(driver.userName),
    nickname: name(driver.nickName),
    realname: name(more.f_realname),
    phone: name(driver.phone),
    factoryId: more.f_factory_id ?? undefined,
    photo: name(driver.avatar),
    wxPhoto: name(more.f_wx_photo),
    wxNickname: name(more.f_wx_nickname),
    autoNo: name(more.f_auto_no),
    birthday: name(more.f_birth_date),
    sex: sex(more.f_sex),
    isNew: flag(more.f_is_new),
    vipStatus: flag(more.f_vip_status),
    vipSaveMoney: number(more.f_vip_save_money),
    vipEndTime: name(more.f_vip_end_time),
    creditRating: rating(more.f_quality_rating),
    costFloating: number(more.f_cost_floating),
    netcarStatus: flag(more.f_netcar_status),
    /** True if the driver has switched off the safety reminder. */
    safetyStatus: flag(more.f_safety_status),
    attentionStatus: flag(more.f_attention_status),
    tipsClick: flag(more.f_tips_click),
  }
}
export type IUserInfo = Partial<ReturnType<typeof driverOf>>

export interface LoginResult {
  userInfo: IUserInfo & { userId: Id }
  jsessionid?: string
  accessToken?: string
}

const login = (sent: SentLogin): LoginResult => ({
  userInfo: driverOf(sent),
  jsessionid: sent.jsessionid,
  accessToken: sent.accessToken,
})

interface SmsLogin {
  UUID: string
  mobile: string
  smsCode: string
}

const CODE_CLIENT = { thirdChannel: 'Application', source: 'app', entrance: 'app', application: APPLICATION }

/** Patient, because an answer that comes late still logs the driver in. */
export const microGetInfoByUUIDApi = reading(
  get<{ uuid: string }, SentLogin | null>('/auth/app/getInfoByUUID', { isLogin: true, ...PATIENT }),
  login,
)

export const microAppLoginByCodeApi = reading(
  withFixed<SmsLogin, SentLogin | null>(get('/auth/app/loginByUUID', { isLogin: true }), { source: 'app' }),
  login,
)

export const microGetWxUserInfoApi = get<{ code: string }, { unionid: string } | null>('/auth/app/getUserInfo')

/** The WeChat account has no phone number yet: the next login has to send one with its SMS code. */
export const lacksPhone = (answer: Answer) => codeOf(answer) === '201'

export const microAppLoginByUnionIdApi = reading(
  get<{ unionId: string; UUID: string } | (SmsLogin & { unionId: string; source: 'app' }), SentLogin | null>(
    '/auth/app/loginByUnionId',
    { isLogin: true },
  ),
  login,
)

/** Answers with a PNG picture as base64. */
export const microSendCodeImgApi = withFixed<{ mobile: string }, string>(
  post('/auth/verificationCode/getImageCode'),
  CODE_CLIENT,
)

export const microSendCodeApi = withFixed<{ mobile: string; imageCode: string }, unknown>(
  post('/auth/verificationCode/getMsgCode'),
  CODE_CLIENT,
)

export const sendCodeWithoutImgCodeApi = withFixed<{ mobile: string }, unknown>(
  post('/auth/verificationCode/getMsgCodeWithoutImageCode'),
  { ...CODE_CLIENT, source: `Application_${APPLICATION}_app` },
)
