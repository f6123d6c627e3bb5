import { succeeded } from '@/api/answer'
import type { WashModeItem } from '@/api/machineInfo'
import { getPointPayBaseApi, type PointPayBase } from '@/api/member'
import { type StationOfMachine, stationLookup } from './machineStation'
import { defineModel } from './storeFactory'

export interface WashMode extends WashModeItem {
  /** What a unit of time costs, where factoryPrice is the price of the whole wash. */
  a0Price?: number
}

/** What the pages of one wash share. What isn't known yet is absent; everything else belongs to the screen that orders. */
interface AutowashState {
  factoryBasicInfo?: StationOfMachine
  pointPayBase?: PointPayBase
}

const state: AutowashState = {}

export const autowashModel = defineModel({
  namespace: 'autowashModel',
  state,
  reducers: {
    updateMicroFactoryInfo: (state, { payload }: { payload: { factoryBasicInfo: StationOfMachine } }) => ({
      ...state,
      factoryBasicInfo: payload.factoryBasicInfo,
    }),
    updatePointPayBase: (state, { payload }: { payload: { pointPayBase: PointPayBase } }) => ({
      ...state,
      pointPayBase: payload.pointPayBase,
    }),
    reset: () => state,
  },
  effects: {
    getMicroFactoryInfo: stationLookup(),
    async getPointPayBase(_action, { call, put }) {
      const answer = await call(getPointPayBaseApi)
      if (!succeeded(answer) || !answer.data) return
      put({ type: 'updatePointPayBase', payload: { pointPayBase: answer.data } })
    },
  },
})
