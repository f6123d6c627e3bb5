/*
 * Loads the stations for the map and keeps them as a list of markers and as lookups by id.
 * getAllMakers asks for two lists, joins and marks them, and passes the result to one reducer,
 * which derives everything from that list. The selected station is kept apart and survives a new
 * list.
 */
import { succeeded } from '@/api/answer'
import { getStoresApi } from '@/api/stations'
import type { IFactoryItem } from '@/constants/stationRecords'
import { newestOnly } from './newestOnly'
import { type IFactoryMarker, markersOf, markStations, type StationFilter } from './stationMarkers'
import { defineModel } from './storeFactory'

type StationsQuery = Parameters<typeof getStoresApi>[0]

interface MarkersPayload {
  paramsOpen: StationsQuery
  paramsSoon: StationsQuery
  coupon?: StationFilter
  activity?: StationFilter
}

interface MarkersState {
  /** The station selected on the map. */
  selectFactoryInfo?: IFactoryItem
  /** By their ids. */
  factoryObject: Record<number, IFactoryItem>
  factoryMarkers: IFactoryMarker[]
  markerObject: Record<number, IFactoryMarker>
}

const state: MarkersState = { factoryObject: {}, factoryMarkers: [], markerObject: {} }
const request = newestOnly()

/**
 * Of two items with the same id the later one stays.
 */
const byId = <Item extends { id: number }>(items: Item[]): Record<number, Item> =>
  Object.fromEntries(items.map(item => [item.id, item]))

export const factoryMakersModel = defineModel({
  namespace: 'factoryMakersModel',
  state,
  reducers: {
    updateMakersByFactoryList(state, { payload: { list } }: { payload: { list: IFactoryItem[] } }) {
      // An empty result leaves the present markers on the map; only clearMakers takes them away.
      if (!list.length) return state
      const factoryMarkers = markersOf(list)
      return { ...state, factoryObject: byId(list), factoryMarkers, markerObject: byId(factoryMarkers) }
    },
    changeCurrentFactoryInfo: (state, { payload }: { payload: { selectFactoryInfo?: IFactoryItem } }) => ({
      ...state,
      selectFactoryInfo: payload.selectFactoryInfo,
    }),
    resetDefaultCurrentFactoryInfo: state => ({ ...state, selectFactoryInfo: undefined }),
    // Back to the constant above, so the selected station goes too.
    clearMakers: () => state,
  },
  effects: {
    async getAllMakers({ payload }: { payload: MarkersPayload }, { call, put, all }) {
      const isNewest = request()
      const [open, soon] = await all([call(getStoresApi, payload.paramsOpen), call(getStoresApi, payload.paramsSoon)])
      // Without the first list nothing changes, even if the second one came.
      if (!succeeded(open) || !isNewest()) return
      // A failed second list counts as empty. With stations 5 in soon and 7 and 8 in open the
      // order is 5, 7, 8, and a station in both is there twice, the open one later.
      const stations = [...((succeeded(soon) && soon.data) || []), ...(open.data ?? [])]
      const list = markStations(stations, payload.coupon, payload.activity)
      put({ type: 'updateMakersByFactoryList', payload: { list } })
    },
  },
})
