import { useEffect, useMemo, useRef, useState } from 'react'
import { dataOf, failureText, listOf } from '@/api/answer'
import { feathGiftGoodsPriceApi } from '@/api/gifts'
import { getVipProductList, type IPointProduct } from '@/api/mall'
import { useLoad } from '@/loading/useLoad'
import { type GiftGoods, nothingChosen } from '@/models/giftGive'
import { getDispatch, getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShow } from '@/platform/page'
import { type Counts, createCart } from './cart'

const RIGHTS = { platformType: 4 }

/** A gift is paid with money alone. */
const isForMoney = ({ cash = 0, point }: IPointProduct) => cash > 0 && !point

const loadGoods = async () =>
  (await Promise.all([listOf(getVipProductList(RIGHTS)), listOf(getVipProductList({}))])).flat().filter(isForMoney)

const withCounts = (goods: IPointProduct[] = [], counts: Counts): GiftGoods[] =>
  goods.map(one => ({ ...one, count: counts[one.id] ?? 0 }))

async function askPrice(chosen: GiftGoods[]) {
  if (!chosen.length) return nothingChosen
  const skuCommands = chosen.map(({ skuId, count }) => ({ skuId, count }))
  const priced = await dataOf(feathGiftGoodsPriceApi({ skuCommands }))
  if (priced?.totalPrice === undefined) throw new Error('no price')
  const giftCount = chosen.reduce((pieces, { count }) => pieces + count, 0)
  return { giftActiveList: chosen, giftCount, giftTotalPrice: priced.totalPrice }
}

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
