/*
 * Gives three ways to pay the same sheet and translates its outcome into the form each caller
 * expects. The WeChat payment throws unless it was paid, while Alipay and the mini program always
 * describe the outcome in their result.
 */
import type { NativeParts } from '../../src/platform/native'

// loaded only when it is needed, to keep the app's start quick
async function pay(wallet: string, id: unknown) {
  // If the sheet's code cannot be loaded, the payment counts as failed instead of rejecting.
  const sheet = await import('./pay').catch(() => undefined)
  return sheet ? sheet.payInSheet(wallet, String(id)) : 'failed'
}

const WECHAT_FAILURES = {
  cancelled: { code: -2, message: '用户取消' },
  failed: { code: -1, message: '支付失败' },
}

export const payWithWechat: NativeParts['wechat']['pay'] = async order => {
  const outcome = await pay('微信支付', order.prepayId)
  if (outcome !== 'paid') throw WECHAT_FAILURES[outcome]
}

const ALIPAY_RESULTS = {
  paid: { resultStatus: '9000', result: '支付成功' },
  cancelled: { resultStatus: '6001', result: '用户中途取消' },
  failed: { resultStatus: '4000', result: '支付失败' },
}

/**
 * The order is a query string: 'out_trade_no=A1&x=2' looks up payment A1.
 */
export const payWithAlipay: NativeParts['alipay']['pay'] = async order =>
  ALIPAY_RESULTS[await pay('支付宝', new URLSearchParams(order).get('out_trade_no'))]

export const payInMiniProgram: NativeParts['wechat']['launchMiniProgram'] = async ({ path }) => {
  // Only the part after the question mark is parsed: 'pages/pay?prepayId=7' gives 7.
  const outcome = await pay('微信支付', new URLSearchParams(String(path).split('?')[1]).get('prepayId'))
  return { extMsg: { paid: 'success', cancelled: 'cancel', failed: 'fail' }[outcome] }
}
