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

/** The store only gets goods whose price the service has calculated; `list` also shows taps that still wait for it. */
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
    // the store loses a gift once it has been paid; one that is still unpaid may have a new price
    if (getState().giftGive.giftCount) goods.reload()
    else cart.clear()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: goods that were loaded again may have new prices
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
