import { type Icon, IconBrandAlipay, IconBrandWechat, IconGasStation, IconWallet } from '@tabler/icons-react'
import type { MachineStation } from '@/api/machineInfo'
import type { PartnerPoints } from '@/api/partnerPayments'
import { enum_micro_pay } from '@/constants/payment'
import { StationTakes } from '@/constants/station'

/** A way to pay. Its type goes into the order. */
export interface PayTypeOption {
  title: string
  enable: boolean
  icon: Icon
  /** The icon's colour. */
  tint: string
  type: number
  /** What there is, such as a balance; shown where there is no tip. */
  value?: string
  tip?: string
  /** A right that pays instead of money. */
  classify?: 'rights'
}

const wechat = { title: '微信支付', icon: IconBrandWechat, tint: '#07b053', type: enum_micro_pay.WXPAY_APP }
const alipay = { title: '支付宝支付', icon: IconBrandAlipay, tint: '#1677ff', type: enum_micro_pay.ALIPAY_APP }

/** The wallets that every purchase can be paid from, unless its station says otherwise. */
export const walletOptions: [PayTypeOption, PayTypeOption] = [
  { ...wechat, enable: true },
  { ...alipay, enable: true },
]

/** What one wash costs in the points of the fuel company. */
export const PARTNER_WASH_POINTS = 200

function partnerOption(points = 0): PayTypeOption {
  const enable = points >= PARTNER_WASH_POINTS
  const price = `${PARTNER_WASH_POINTS}积分一次`
  return {
    title: '易捷积分',
    icon: IconGasStation,
    tint: '#e0533d',
    type: enum_micro_pay.YJ_POINT,
    enable,
    value: `可用积分${points}`,
    tip: enable ? price : `${price}，积分不足`,
  }
}

interface Payer {
  /** Yuan on the driver's account. */
  restAmount?: number
  partnerPoints?: PartnerPoints | null
}

/** How a wash can be paid at a station. A customer of the fuel company pays with its points only. */
export function getMicroConfigPayType(
  station: Pick<MachineStation, 'factoryDeviceTradeConfigs'>,
  { restAmount = 0, partnerPoints }: Payer,
): PayTypeOption[] {
  if (partnerPoints?.pcitcUserId) return [partnerOption(partnerPoints.point)]
  const takes = (kind: number) => station.factoryDeviceTradeConfigs.some(({ type }) => type === kind)
  const balance = {
    title: '免密支付',
    icon: IconWallet,
    tint: '#f08a00',
    type: enum_micro_pay.BALANCE_PAY,
    enable: true,
    value: `余额￥${restAmount}`,
  }
  return [
    ...(restAmount > 0 ? [balance] : []),
    { ...wechat, enable: takes(StationTakes.wechat) },
    { ...alipay, enable: takes(StationTakes.alipay) },
  ]
}
