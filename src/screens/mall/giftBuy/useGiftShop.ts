import { useEffect, useMemo, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import type { IPointProduct } from '@/api/mall'
import { useLoad } from '@/loading/useLoad'
import { type GiftGoods, nothingChosen } from '@/models/giftGive'
import { getDispatch, getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShow } from '@/platform/page'
import { askPrice, loadGoods } from '../shared/giftGoods'
import { type Counts, createCart } from './cart'

const withCounts = (goods: IPointProduct[] = [], counts: Counts): GiftGoods[] =>
  goods.map(one => ({ ...one, count: counts[one.id] ?? 0 }))

/** The goods for a gift and what the driver has chosen of them; the store holds only what the service has priced. */
export function useGiftShop() {
  const goods = useLoad('goods', loadGoods)
  const [{ counts, isPricing }, show] = useState({ counts: {} as Counts, isPricing: false })
  const dispatch = getDispatch()

  const left = useRef(false)
  const price = useLatest(async (wanted: Counts) => {
    try {
      const payload = await askPrice(withCounts(goods.data, wanted).filter(({ count }) => count > 0))
      if (!left.current) dispatch({ type: 'giftGive/updateGiftActiveList', payload })
    } catch (failure) {
      showToast(failureText(failure))
      throw failure
    }
  })
  const cart = useMemo(() => createCart({ price, show: (counts, isPricing) => show({ counts, isPricing }) }), [price])

  const hasChosen = Object.values(counts).some(Boolean)
  usePageShow(() => {
    if (isPricing || !hasChosen) return
    // a gift that has been paid is no longer in the store; an unpaid one may have changed its price
    if (getState().giftGive.giftCount) goods.reload()
    else cart.clear()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: new goods have new prices
  useEffect(() => {
    if (hasChosen) cart.priceAgain()
  }, [goods.data])
  useEffect(() => {
    left.current = false
    return () => {
      left.current = true
      dispatch({ type: 'giftGive/updateGiftActiveList', payload: nothingChosen })
      dispatch({ type: 'giftGive/updateGiftCover', payload: undefined })
    }
  }, [dispatch])

  return { goods, list: withCounts(goods.data, counts), isPricing, cart }
}
