import type { IVehicleTypeItem } from '@/api/refuelVehicles'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

/** What the refuelling pages share. */
interface HalvoState {
  /** The plate that the driver typed. */
  modifiedPlate: string
  /** The car model that the driver chose. */
  selectCar?: Partial<IVehicleTypeItem> & { nameStr: string }
}

const state: HalvoState = { modifiedPlate: '' }

export const hvModel = defineModel({
  namespace: 'hvModel',
  state,
  reducers: {
    updateHalvoState: (state, { payload }: { payload: FieldChange<HalvoState> }) => ({
      ...state,
      [payload.key]: payload.value,
    }),
  },
})
