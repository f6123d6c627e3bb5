import type { IBayDevice, IBayOrder, IBayStation } from '@/api/bay'
import { defineModel } from './storeFactory'
import type { FieldChange } from './storeTypes'

/** What the pages of a self-service bay share. What isn't known yet is absent. */
interface KestroState {
  stationInfo?: IBayStation
  deviceInfo?: IBayDevice
  /** The running order. */
  curKestroOrderInfo?: IBayOrder
  /** The order that its detail page shows. */
  orderDetail?: IBayOrder
  /** Names of the order's states, by code. */
  orderStatusMap: Record<string, string>
  /** The areas of the car to wash, 0 to 9. */
  chooseArea: number[]
  /** The arm's travel in percent and its angle in degrees. */
  position: number[]
  /** The controller at the other end of the Bluetooth link, and where it takes commands. */
  connectedPeripheral?: { id: string }
  connectedWriteData?: { writeServiceUUID: string; writeCharacteristicUUID: string }
  bluetoothConnected: boolean
  /** An area is being washed. */
  deviceRunning: boolean
  /** A dialog that the page is to show. */
  kestroOpenModal?: string
  /** A paused machine is on the way to its place. */
  resetLoading: boolean
}

const state: KestroState = {
  orderStatusMap: {},
  chooseArea: [],
  position: [],
  bluetoothConnected: false,
  deviceRunning: false,
  resetLoading: false,
}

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
