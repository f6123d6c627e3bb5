/*
 * Keeps a station and an order, both changed through one reducer.
 */
import type { IBayStation } from '@/api/bay'
import type { IBayOrder } from '@/api/bayOrders'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

interface KestroState {
  stationInfo?: IBayStation
  orderDetail?: IBayOrder
}

const state: KestroState = {}

export const kestroModel = defineModel({
  namespace: 'kestroModel',
  state,
  reducers: {
    // Replaces only the named field, so emptying orderDetail at logout leaves stationInfo as it
    // is.
    updateKestroState: (state, { payload }: { payload: FieldChange<KestroState> }) => ({
      ...state,
      [payload.key]: payload.value,
    }),
  },
})
