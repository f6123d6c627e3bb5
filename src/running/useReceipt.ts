import { dataOf } from '@/api/answer'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import { getThirdCompanyMessageInfoApi } from '@/api/partnerUsers'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { usePageInFront } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { inBayVariant } from './inBay'

async function readVariant(deviceNo: string) {
  const machine = await dataOf(getMicroFactoryInfoAPI({ deviceNo }))
  return machine ? inBayVariant(machine) : undefined
}

/** Some partners charge their customers themselves, so those drivers see no amounts. */
async function readAmountsShown(payType: number) {
  const [partner] = (await dataOf(getThirdCompanyMessageInfoApi({ payType }))) ?? []
  return !partner || !!partner.supportCashPay
}

export function useReceipt(orderId: string) {
  const { data, settled, failure, reload, repeat } = useLoad(orderId || undefined, () =>
    dataOf(getWashorderDetailNewAPI({ orderId })),
  )
  useReturn(usePageInFront(), reload)
  const order = data?.orderBaseInfo
  const { factoryNo, thirdPayType: partner } = order ?? {}
  const machine = useLoad(factoryNo, () => readVariant(factoryNo ?? ''))
  const amounts = useLoad(partner || undefined, () => readAmountsShown(partner ?? 0))
  return {
    order,
    payments: data?.orderPayDetailVOList ?? [],
    isMissing: !order && (settled || !orderId),
    failure,
    reload,
    repeat,
    variant: machine.data,
    variantKnown: machine.settled,
    showsAmounts: !partner || amounts.failed || !!amounts.data,
  }
}
