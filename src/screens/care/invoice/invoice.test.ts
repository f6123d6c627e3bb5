/*
 * Checks that the form reports the first fault it finds, or undefined when there is none, and that
 * a kept request comes back only to the user it was kept for.
 */
import { expect, it } from 'vitest'
import { faultOf, keepRequest, recallRequest } from './invoice'

const company = {
  billType: 1,
  billTitle: '明洗科技',
  billNo: '91330100MA27XXXX0X',
  email: 'a.b-c@mail.wash-shop.tech',
} as const

it.each([
  [{}, undefined],
  [{ email: 'Xiao.Man+bill@Example.COM' }, undefined],
  [{ billTitle: '' }, '请输入发票抬头'],
  [{ billNo: '' }, '请输入纳税人识别号'],
  [{ billType: 0, billTitle: '', billNo: '' }, undefined],
  [{ email: '' }, '请输入电子邮箱'],
  [{ email: 'someone@example' }, '电子邮箱格式有误'],
  [{ email: ' a@example.com' }, '电子邮箱格式有误'],
  [{ email: 'a@-example.com' }, '电子邮箱格式有误'],
] as const)('with %o the form says %s', (change, fault) => {
  expect(faultOf({ ...company, ...change })).toBe(fault)
})

it("offers nobody the details of another driver's invoice", () => {
  // The id is kept as a number and asked for as a string, so matching must work across both types.
  keepRequest({ ...company, billPrice: 88 }, 20001)
  expect(recallRequest('20001')).toMatchObject({ billTitle: '明洗科技' })
  expect(recallRequest(20002)).toEqual({})
})
