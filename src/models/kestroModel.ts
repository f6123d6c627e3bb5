import type { IBayStation } from '@/api/bay'
import type { IBayOrder } from '@/api/bayOrders'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

/** What the pages of a self-service bay share. What isn't known yet is absent. */
interface KestroState {
  stationInfo?: IBayStation
  /** The order that its detail page shows. */
  orderDetail?: IBayOrder
}

const state: KestroState = {}

export const kestroModel = defineModel({
  namespace: 'kestroModel',
  state,
  reducers: {
    updateKestroState: (state, { payload }: { payload: FieldChange<KestroState> }) => ({
      ...state,
      [payload.key]: payload.value,
    }),
  },
})
