/*
 * Signs a driver in by mobile number, reading from the sandbox's desk the codes that a person
 * would get from a picture and a text message.
 */
import type { Phone } from './phone'

interface Codes {
  手机号: string
  图形验证码: string
  短信验证码: string
}

/**
 * Takes the first entry for this number. The cast hides that there may be none, so a code must
 * have been requested before.
 */
export const codesOf = async (phone: Phone, mobile: string) =>
  (await phone.desk<Codes[]>('codes')).find(one => one.手机号 === mobile) as Codes

export const logIn = (phone: Phone) => phone.getByRole('button', { name: '登录', exact: true }).tap()

export async function passCaptcha(phone: Phone, mobile: string) {
  await phone.getByAltText('图形验证码').waitFor()
  await phone.getByLabel('图中的字符').fill((await codesOf(phone, mobile)).图形验证码)
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
}

export async function signIn(phone: Phone, mobile: string) {
  await phone.getByLabel('手机号').fill(mobile)
  await phone.getByRole('button', { name: '获取验证码' }).tap()
  await passCaptcha(phone, mobile)
  // Reads the desk again, because the text message's code is wanted after the captcha has been
  // passed.
  await phone.getByLabel('验证码').fill((await codesOf(phone, mobile)).短信验证码)
  await phone.getByRole('button', { name: '同意' }).tap()
  await logIn(phone)
}
