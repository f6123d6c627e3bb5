/*
 * Searches places for a keyword and keeps the suggestions.
 */
import { getSuggestionMap, type IMapPlace } from '@/api/stationFinder'
import { newestOnly } from './newestOnly'
import { defineModel } from './storeFactory'

const state: { mapPlaceList: IMapPlace[] } = { mapPlaceList: [] }
const request = newestOnly()

export const mapPlaceModel = defineModel({
  namespace: 'mapPlaceModel',
  state,
  reducers: {
    updateMapPlaceList: (_state, { payload }: { payload: { mapPlaceList: IMapPlace[] } }) => payload,
  },
  effects: {
    async searchMapPlacePoi({ payload }: { payload: { keyword: string; location: string } }, { call, put }) {
      // While someone types, searches overlap; a slow answer to an earlier keyword must not
      // replace a later one.
      const isNewest = request()
      const { data } = await call(getSuggestionMap, payload)
      // An empty list is stored and clears the suggestions; a missing one leaves them.
      if (data?.list && isNewest()) put({ type: 'updateMapPlaceList', payload: { mapPlaceList: data.list } })
    },
  },
})
