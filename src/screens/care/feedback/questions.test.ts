/*
 * Checks the first fault that `faultOf` reports. Each faulty case spoils one field of a valid
 * draft, so the expected text can only come from that field.
 */
import { expect, it } from 'vitest'
import { faultOf } from './questions'

const good = { type: 'ACTIVITY', content: '领券之后在券包里找不到', phone: '' }

it.each([
  { draft: { type: '' }, fault: '请选择问题类型' },
  { draft: { content: '' }, fault: '请填写详细问题或上传截图' },
  { draft: { content: '找不到优惠券' }, fault: '描述字数不能低于10个汉字' },
  { draft: { phone: '138-0000001' }, fault: '手机号错误，请确认 ' },
  { draft: { phone: '13800000001' }, fault: undefined },
  { draft: {}, fault: undefined },
])('says "$fault" of $draft', ({ draft, fault }) => {
  expect(Object.values(faultOf({ ...good, ...draft }) ?? {})[0]).toBe(fault)
})
