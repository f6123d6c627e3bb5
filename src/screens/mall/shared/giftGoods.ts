/*
 * Supplies the goods that can be given and has a selection priced by the service. The total comes
 * from the service and isn't added up here.
 */
import { dataOf, listOf } from '@/api/answer'
import { feathGiftGoodsPriceApi } from '@/api/gifts'
import { getVipProductList, type IPointProduct } from '@/api/mall'
import { sameId } from '@/api/records'
import { enum_product_status, enum_shelf } from '@/constants/mall'
import { type GiftGoods, nothingChosen } from '@/models/giftGive'

/** Gifts can only be paid with money, not with bubbles. */
const canBeGiven = ({ cash = 0, point, status }: IPointProduct) =>
  cash > 0 && !point && status !== enum_product_status.off

/**
 * Both lists load side by side, and if one fails the whole call fails.
 */
export const loadGoods = async () =>
  (await Promise.all([listOf(getVipProductList({ platformType: enum_shelf.rights })), listOf(getVipProductList({}))]))
    .flat()
    .filter(canBeGiven)

/**
 * An empty selection needs no request. Counts of 2 and 3 give a giftCount of 5. A total of 0 is
 * accepted, a missing one throws.
 */
export async function askPrice(chosen: GiftGoods[]) {
  if (!chosen.length) return nothingChosen
  const skuCommands = chosen.map(({ skuId, count }) => ({ skuId, count }))
  const priced = await dataOf(feathGiftGoodsPriceApi({ skuCommands }))
  if (priced?.totalPrice === undefined) throw new Error('no price')
  const giftCount = chosen.reduce((pieces, { count }) => pieces + count, 0)
  return { giftActiveList: chosen, giftCount, giftTotalPrice: priced.totalPrice }
}

/**
 * Replaces each choice with the goods as offered now and keeps its count. Goods no longer on offer
 * drop out; if none remain, askPrice returns nothingChosen.
 */
export async function priceAnew(chosen: GiftGoods[]) {
  const onSale = await loadGoods()
  return askPrice(
    chosen.flatMap(({ skuId, count }) => {
      const goods = onSale.find(one => sameId(one.skuId, skuId))
      return goods ? { ...goods, count } : []
    }),
  )
}
