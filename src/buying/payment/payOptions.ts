import { type Icon, IconBrandAlipay, IconBrandWechat, IconGasStation, IconWallet } from '@tabler/icons-react'
import type { MachineStation } from '@/api/machineInfo'
import type { PartnerPoints } from '@/api/partnerPayments'
import { enum_micro_pay } from '@/constants/payment'
import { StationTakes } from '@/constants/station'

export interface PayTypeOption {
  title: string
  enable: boolean
  icon: Icon
  /** The icon's colour. */
  tint: string
  /** The pay type of the order. */
  type: number
  /** What the driver has, such as a balance. It is only shown without a tip. */
  value?: string
  tip?: string
  /** Set if a right pays instead of money. */
  classify?: 'rights'
}

const wechat = { title: '微信支付', icon: IconBrandWechat, tint: '#07b053', type: enum_micro_pay.WXPAY_APP }
const alipay = { title: '支付宝支付', icon: IconBrandAlipay, tint: '#1677ff', type: enum_micro_pay.ALIPAY_APP }

export const walletOptions: [PayTypeOption, PayTypeOption] = [
  { ...wechat, enable: true },
  { ...alipay, enable: true },
]

/** The price of one wash in the points of the fuel company. */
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
  /** The money on the driver's account, in yuan. */
  restAmount?: number
  partnerPoints?: PartnerPoints | null
}

/** Customers of the fuel company can only pay with its points. */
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
