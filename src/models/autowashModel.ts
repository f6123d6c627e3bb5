import { succeeded } from '@/api/answer'
import type { WashModeItem } from '@/api/machineInfo'
import { getPointPayBaseApi, type PointPayBase } from '@/api/member'
import { defineModel } from './storeFactory'

export interface WashMode extends WashModeItem {
  /** What a unit of time costs, where factoryPrice is the price of the whole wash. */
  a0Price?: number
}

/** What the pages of one wash share; everything else belongs to the screen that orders. */
interface AutowashState {
  pointPayBase?: PointPayBase
}

const state: AutowashState = {}

export const autowashModel = defineModel({
  namespace: 'autowashModel',
  state,
  reducers: {
    updatePointPayBase: (_state, { payload }: { payload: { pointPayBase: PointPayBase } }) => payload,
  },
  effects: {
    async getPointPayBase(_action, { call, put }) {
      const answer = await call(getPointPayBaseApi)
      if (!succeeded(answer) || !answer.data) return
      put({ type: 'updatePointPayBase', payload: { pointPayBase: answer.data } })
    },
  },
})
