/*
 * Keeps the goods chosen as a gift, with their count and price, and the cover of the gift card.
 */
import type { IPointProduct } from '@/api/mall'
import type { Id } from '@/api/records'
import { defineModel } from './storeFactory'

export interface GiftCover {
  id: Id
  imageUrl: string
  backgroundUrl: string
}

export interface GiftGoods extends IPointProduct {
  count: number
}

/** These goods and their total price belong together: the service has calculated the price for exactly these goods. */
export interface GiftSelection {
  giftActiveList: GiftGoods[]
  giftCount: number
  giftTotalPrice: number
}

interface GiftState extends GiftSelection {
  giftCoverActive?: GiftCover
}

/**
 * Also the initial state, so it is shared and must not be changed in place.
 */
export const nothingChosen: GiftSelection = { giftActiveList: [], giftCount: 0, giftTotalPrice: 0 }

const state: GiftState = nothingChosen

export const giftGive = defineModel({
  namespace: 'giftGive',
  state,
  reducers: {
    // The payload brings all three fields of the selection, so goods and price change in one step;
    // the cover stays.
    updateGiftActiveList: (state, { payload }: { payload: GiftSelection }) => ({ ...state, ...payload }),
    // Without a payload the cover is taken away.
    updateGiftCover: (state, { payload }: { payload?: GiftCover }) => ({ ...state, giftCoverActive: payload }),
  },
})
