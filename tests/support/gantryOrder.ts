/*
 * Takes a phone from the pay button through the confirming dialog to a payment by wallet. Each
 * step builds on the one before, so callers pick how far to go.
 */
import type { Phone } from './phone'

export async function order(phone: Phone, amount = /^支付 ¥/) {
  const button = phone.getByRole('button', { name: amount })
  await button.waitFor()
  const tick = phone.getByRole('button', { name: '同意服务协议' })
  // An agreement that is already given is left alone; only an explicit 'false' gets a tap.
  if ((await tick.getAttribute('aria-pressed')) === 'false') await tick.tap()
  await button.tap()
}

export const confirm = (phone: Phone) =>
  phone
    .getByRole('dialog')
    .getByRole('button', { name: /^支付 ¥/ })
    .tap()

export async function openWallet(phone: Phone) {
  await order(phone)
  await phone.getByRole('radio', { name: /微信支付/ }).tap()
  await confirm(phone)
}

export async function payByWallet(phone: Phone) {
  await openWallet(phone)
  await phone.getByRole('button', { name: '确认支付' }).tap()
}
