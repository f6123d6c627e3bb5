import type { IRefuelOrder, IRefuelStation } from '@/api/refuelling'
import type { IVehicleTypeItem } from '@/api/refuelVehicles'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

/** What the refuelling pages share. */
interface HalvoState {
  /** The lane; an order's page knows only its phone number. */
  stationInfo: Partial<IRefuelStation>
  /** Names of the order's states, by code. */
  oilStatusMap: Record<string, string>
  curOrderDetail?: IRefuelOrder
  /** The plate that the driver typed. */
  modifiedPlate: string
  /** The driver doesn't want to be asked again before the robot starts. */
  operateConfirmState: boolean
  /** The car model that the driver chose. */
  selectCar?: IVehicleTypeItem & { nameStr: string }
}

const state: HalvoState = { stationInfo: {}, oilStatusMap: {}, modifiedPlate: '', operateConfirmState: false }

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
