/*
 * Issues picture captchas and message codes and checks what the driver types, with one entry of
 * each kind per mobile number. getImageCode stores a captcha, getMsgCode requires it and then
 * calls send, and the third route calls send directly. The returned refusal function checks a
 * typed code later. The codes can be read on the desk panel.
 */
import { randomInt } from 'node:crypto'
import type { Hono } from 'hono'
import type { Desk } from '../desk/desk'
import { answer, decline } from '../service/envelope'
import { drawCaptcha } from './captcha'

const CAPTCHA_LASTS = 5 * 60_000
const CODE_LASTS = 5 * 60_000
const BETWEEN_CODES = 60_000
const WRONG_TRIES = 5

interface SentCode {
  code: string
  sentAt: number
  endsAt: number
  wrongTries: number
}

const isMobile = (text: unknown): text is string => /^1\d{10}$/.test(String(text))

export function addVerificationCodes(app: Hono, desk: Desk) {
  const captchas = new Map<string, { text: string; endsAt: number }>()
  const codes = new Map<string, SentCode>()

  /** Returns why no code was sent. */
  function send(mobile: unknown) {
    if (!isMobile(mobile)) return '请输入正确的手机号'
    // A code sent 20 seconds ago leaves a wait of 40 seconds. Without an earlier code the sum is
    // far below zero and sending goes ahead.
    const wait = (codes.get(mobile)?.sentAt ?? 0) + BETWEEN_CODES - Date.now()
    if (wait > 0) return `验证码发送过于频繁，请${Math.ceil(wait / 1000)}秒后再试`
    // The upper bound is exclusive, so the code has six digits and never starts with 0.
    const code = String(randomInt(100_000, 1_000_000))
    codes.set(mobile, { code, sentAt: Date.now(), endsAt: Date.now() + CODE_LASTS, wrongTries: 0 })
    return undefined
  }

  /** Returns why the code isn't accepted. An accepted code is used up. */
  function refusal(mobile = '', typed = '') {
    const sent = codes.get(mobile)
    if (!sent) return '请先获取验证码'
    if (sent.endsAt < Date.now()) return '验证码已过期，请重新获取'
    // After five wrong codes the sixth try is refused even when it is right. A newly sent code
    // starts again at 0.
    if (sent.wrongTries >= WRONG_TRIES) return '错误次数过多，请重新获取验证码'
    if (sent.code !== typed) {
      sent.wrongTries += 1
      return '验证码错误，请重新输入'
    }
    // This drops sentAt too, so the next code can be sent without a wait.
    codes.delete(mobile)
    return undefined
  }

  const path = '/auth/verificationCode'
  app.post(`${path}/getImageCode`, async context => {
    const { mobile } = await context.req.json()
    if (!isMobile(mobile)) return decline(context, '请输入正确的手机号')
    const { text, picture } = drawCaptcha()
    captchas.set(mobile, { text, endsAt: Date.now() + CAPTCHA_LASTS })
    return answer(context, picture)
  })

  app.post(`${path}/getMsgCode`, async context => {
    const { mobile, imageCode } = await context.req.json()
    const captcha = captchas.get(mobile)
    if (!captcha || captcha.endsAt < Date.now()) return decline(context, '图形验证码已失效，请换一张')
    if (captcha.text !== String(imageCode).trim().toUpperCase()) return decline(context, '图形验证码错误')
    const refused = send(mobile)
    if (refused) return decline(context, refused)
    // Used up only after a code was sent, so a driver told to wait can use the same captcha again
    // until it expires.
    captchas.delete(mobile)
    return answer(context)
  })

  app.post(`${path}/getMsgCodeWithoutImageCode`, async context => {
    const refused = send((await context.req.json()).mobile)
    return refused ? decline(context, refused) : answer(context)
  })

  desk.addPanel('codes', {
    title: '验证码',
    state: () =>
      [...new Set([...captchas.keys(), ...codes.keys()])].map(mobile => ({
        手机号: mobile,
        图形验证码: captchas.get(mobile)?.text ?? '',
        短信验证码: codes.get(mobile)?.code ?? '',
      })),
    switches: {
      expire: {
        label: '让短信验证码过期',
        run() {
          // sentAt stays as it is, so the wait before a new code still applies.
          for (const sent of codes.values()) sent.endsAt = 0
        },
      },
      allow: {
        label: '允许马上重新发送',
        run() {
          for (const sent of codes.values()) sent.sentAt = 0
        },
      },
    },
  })

  return { refusal }
}
