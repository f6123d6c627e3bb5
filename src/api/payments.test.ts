/*
 * Checks how `microRequestPayment` picks a way to pay by channel and what it fails with. The
 * native SDKs are replaced by spies, so each test decides what WeChat, Alipay or the mini program
 * answers.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { microRequestPayment, PAYMENT_CANCELLED } from './payments'

/**
 * One channel is a number and the other a text, because both forms have to work.
 */
const WECHAT = 1020
const ALIPAY = '1010'
/**
 * The value is false on purpose: the presence of the field decides, not its value.
 */
const ELSEWHERE = { payChannelIsPingPlus: false }

// Without this, one test's SDK answer would carry over to the next.
afterEach(() => vi.restoreAllMocks())

it('hands WeChat the fields under whichever name the service uses', async () => {
  const pay = vi.spyOn(native.wechat, 'pay').mockResolvedValue()
  // Both spellings are given, and the lower-case "a" wins over "b". Fields that aren't sent arrive
  // as empty text.
  await microRequestPayment({ partnerid: 'a', partnerId: 'b', prepayId: 'c', timestamp: 1, paySign: 'd' }, WECHAT, 7)
  expect(pay).toHaveBeenCalledWith({
    partnerId: 'a',
    prepayId: 'c',
    nonceStr: '',
    timeStamp: 1,
    package: '',
    sign: 'd',
  })
})

it('pays in the mini program when the channel asks for it', async () => {
  const launch = vi.spyOn(native.wechat, 'launchMiniProgram').mockResolvedValue({ extMsg: 'success' } as never)
  await microRequestPayment(ELSEWHERE, WECHAT, 7)
  expect(launch).toHaveBeenCalledWith(expect.objectContaining({ path: 'pages/pay/index?orderId=7' }))
})

/**
 * WeChat reports a failure by rejecting; the other two resolve, with the outcome in their answer.
 */
const wechat = (failure: object) => vi.spyOn(native.wechat, 'pay').mockRejectedValue(failure)
const alipay = (answer: object) => vi.spyOn(native.alipay, 'pay').mockResolvedValue(answer as never)
const miniProgram = (answer: object) => vi.spyOn(native.wechat, 'launchMiniProgram').mockResolvedValue(answer as never)

it.each([
  { outcome: 'a cancelled WeChat payment', sdk: () => wechat({ code: -2 }), failure: PAYMENT_CANCELLED },
  { outcome: 'a failed WeChat payment', sdk: () => wechat({ code: -1 }), failure: { code: -1 } },
  {
    outcome: 'a payment cancelled in the mini program',
    sdk: () => miniProgram({ extMsg: 'cancel' }),
    payInfo: ELSEWHERE,
    failure: PAYMENT_CANCELLED,
  },
  {
    outcome: 'a payment that failed in the mini program',
    sdk: () => miniProgram({ extMsg: 'fail' }),
    payInfo: ELSEWHERE,
    failure: { extMsg: 'fail' },
  },
  {
    outcome: 'a cancelled Alipay payment',
    // A number here and a text in the next case, since the status may be either.
    sdk: () => alipay({ resultStatus: 6001 }),
    channel: ALIPAY,
    failure: PAYMENT_CANCELLED,
  },
  {
    outcome: 'a failed Alipay payment',
    // The text in `result` is thrown rather than the whole answer.
    sdk: () => alipay({ resultStatus: '4000', result: '余额不足' }),
    channel: ALIPAY,
    failure: '余额不足',
  },
])('reports $outcome', async ({ sdk, payInfo = {}, channel = WECHAT, failure }) => {
  // The spy has to be in place before the payment starts.
  sdk()
  await expect(microRequestPayment(payInfo, channel, 7)).rejects.toEqual(failure)
})

it('explains that it takes no other channel', async () => {
  await expect(microRequestPayment({}, 9005, 7)).rejects.toBeUndefined()
  // The rejection carries nothing, so the dialog is the only explanation. The last one is read, as
  // earlier ones may still be there.
  expect(dialogs.getState().modals.at(-1)?.content).toContain('暂不支持现金支付')
})
