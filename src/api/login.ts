import { APPLICATION } from '@/constants/client'
import type { Answer } from './answer'
import { get, post } from './endpoint'
import { number } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

export interface IAppLoginResult {
  userInfo: {
    userId: Id
    /** The user's flags, each under its name with the prefix "f_". */
    keyValueMap?: Record<string, string | number | null>
  }
  avatar?: string
  userName?: string
  nickName?: string
  phone?: string
  jsessionid?: string
  accessToken?: string
}

interface SmsLogin {
  UUID: string
  mobile: string
  smsCode: string
}

const CODE_CLIENT = { thirdChannel: 'Application', source: 'app', entrance: 'app', application: APPLICATION }

export const microGetInfoByUUIDApi = get<{ uuid: string }, IAppLoginResult | null>('/auth/app/getInfoByUUID', {
  isLogin: true,
})

export const microAppLoginByCodeApi = withFixed<SmsLogin, IAppLoginResult | null>(
  get('/auth/app/loginByUUID', { isLogin: true }),
  {
    source: 'app',
  },
)

export const microGetWxUserInfoApi = get<{ code: string }, { unionid: string } | null>('/auth/app/getUserInfo')

/** Nobody has bound a number to the WeChat account yet: to be asked again with one and its SMS code. */
export const lacksPhone = ({ code }: Answer) => number(code) === 201

export const microAppLoginByUnionIdApi = get<
  { unionId: string; UUID: string } | (SmsLogin & { unionId: string; source: 'app' }),
  IAppLoginResult | null
>('/auth/app/loginByUnionId', { isLogin: true })

/** Answers with the captcha picture, PNG as base64. */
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
