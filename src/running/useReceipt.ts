/*
 * Gathers what a receipt needs about one wash order: the order with its payments, the machine's
 * variant and whether amounts may be seen. The order comes first; its factory number feeds the
 * machine lookup, its partner pay type the lookup of amounts. The variant is taken from the order
 * if that tells, otherwise from the machine.
 */
import { dataOf, wasRefused } from '@/api/answer'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import { getThirdCompanyMessageInfoApi } from '@/api/partnerUsers'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { usePageInFront } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { useReturn } from '@/platform/useReturn'
import { inBayVariant, orderedVariant } from './inBay'
import { refundable, statusText } from './receipt'

const UNTIL_KNOWN = 5000

async function readVariant(deviceNo: string) {
  const machine = await dataOf(getMicroFactoryInfoAPI({ deviceNo })).catch(failure => {
    // the station may have removed the machine since
    if (wasRefused(failure)) return null
    throw failure
  })
  // The object wraps even an undefined variant, so a removed machine counts as answered and the
  // polling ends.
  return { variant: machine ? inBayVariant(machine) : undefined }
}

/** Some partners charge their customers themselves, so those drivers see no amounts. */
async function readAmountsShown(payType: number) {
  // An empty or missing answer leaves `partner` undefined, and the amounts are shown.
  const [partner] = (await dataOf(getThirdCompanyMessageInfoApi({ payType }))) ?? []
  return !partner || !!partner.supportCashPay
}

export function useReceipt(orderId: string) {
  const { data, settled, failure, reload, repeat } = useLoad(orderId || undefined, () =>
    dataOf(getWashorderDetailNewAPI({ orderId })),
  )
  useReturn(usePageInFront(), reload)
  const order = data?.orderBaseInfo
  const payments = data?.orderPayDetailVOList ?? []
  const { factoryNo, thirdPayType: partner } = order ?? {}
  const ordered = order && orderedVariant(order)
  const machine = useReading(() => readVariant(factoryNo ?? ''))
  // Null stops the polling: before the order is there, when it names its variant itself, and once
  // the machine has answered.
  usePoll(machine.read, order && !ordered && !machine.data ? UNTIL_KNOWN : null)
  const amounts = useLoad(partner || undefined, () => readAmountsShown(partner ?? 0))
  return {
    order,
    status: order && statusText(order, !!refundable(order, payments)),
    payments,
    isMissing: !order && (settled || !orderId),
    failure,
    reload,
    repeat,
    variant: ordered ?? machine.data?.variant,
    variantKnown: !!ordered || !!machine.data,
    showsAmounts: !partner || amounts.failed || !!amounts.data,
  }
}
