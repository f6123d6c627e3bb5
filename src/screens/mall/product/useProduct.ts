/*
 * Loads a product for one viewer and adds when its offer ends.
 */
import { dataOf } from '@/api/answer'
import { getVipProductDetail, type IPointProduct } from '@/api/mall'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'

export interface Product extends IPointProduct {
  offerEnds?: number
  reload: () => void
}

export function useProduct(productCode: string | undefined, viewer: Id | undefined) {
  const { data, ...state } = useLoad(productCode && viewer && `${viewer} ${productCode}`, async () => {
    const product = await dataOf(getVipProductDetail({ productCode: productCode ?? '' }))
    const { countdownTime: left } = product ?? {}
    // The service sends the time left, so it is turned into a moment on arrival: 60000 becomes a
    // minute from now. With 0 or less offerEnds is undefined, which notForSale reads as ended if
    // the product has a limitEndTime.
    return product && { ...product, offerEnds: left && left > 0 ? Date.now() + left : undefined }
  })
  const product: Product | null | undefined = data && { ...data, reload: state.reload }
  return { ...state, product }
}
