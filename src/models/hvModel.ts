/*
 * Keeps a plate and a chosen vehicle, both changed through one reducer.
 */
import type { IVehicleTypeItem } from '@/api/refuelVehicles'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

interface HalvoState {
  modifiedPlate: string
  selectCar?: Partial<IVehicleTypeItem> & { nameStr: string }
}

const state: HalvoState = { modifiedPlate: '' }

export const hvModel = defineModel({
  namespace: 'hvModel',
  state,
  reducers: {
    // Sets the one field that the key names; an undefined value empties selectCar.
    updateHalvoState: (state, { payload }: { payload: FieldChange<HalvoState> }) => ({
      ...state,
      [payload.key]: payload.value,
    }),
  },
})
