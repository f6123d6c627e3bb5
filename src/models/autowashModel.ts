import { succeeded } from '@/api/answer'
import type { WashModeItem } from '@/api/machineInfo'
import { getPointPayBaseApi, type PointPayBase } from '@/api/member'
import type { Numeric } from '@/api/records'
import { enum_normal_wash_step } from '@/constants/machine'
import { type StationOfMachine, stationLookup } from './machineStation'
import { defineModel } from './storeFactory'

export interface WashMode extends WashModeItem {
  /** What a unit of time costs, where factoryPrice is the price of the whole wash. */
  a0Price?: Numeric
}

/**
 * What the pages of one wash share. What isn't known yet is absent. Coupons, rights and points belong to the screen that
 * orders.
 */
interface AutowashState {
  factoryBasicInfo?: StationOfMachine
  factorySupportPoint: boolean
  modelState: WashMode[]
  currentModel?: WashMode
  nextStep: enum_normal_wash_step
  pointPayBase?: PointPayBase
}

const POINTS = 3

const state: AutowashState = {
  factorySupportPoint: false,
  modelState: [],
  nextStep: enum_normal_wash_step.OPERATE_STEP_STOPCAR,
}

const replace =
  <Field extends keyof AutowashState>(field: Field) =>
  (state: AutowashState, { payload }: { payload: Record<Field, AutowashState[Field]> }): AutowashState => ({
    ...state,
    [field]: payload[field],
  })

function updateMicroFactoryInfo(
  state: AutowashState,
  { payload: { factoryBasicInfo } }: { payload: { factoryBasicInfo: StationOfMachine } },
): AutowashState {
  const trades = factoryBasicInfo.factoryDeviceTradeConfigs ?? []
  return { ...state, factoryBasicInfo, factorySupportPoint: trades.some(({ type }) => Number(type) === POINTS) }
}

export const autowashModel = defineModel({
  namespace: 'autowashModel',
  state,
  reducers: {
    updateMicroFactoryInfo,
    updateModelState: replace('modelState'),
    updateCurrentModel: replace('currentModel'),
    updateNextStep: replace('nextStep'),
    updatePointPayBase: replace('pointPayBase'),
    reset: () => state,
  },
  effects: {
    getMicroFactoryInfo: stationLookup('autowashModel'),
    async getPointPayBase(_action, { call, put }) {
      const answer = await call(getPointPayBaseApi)
      if (!succeeded(answer) || !answer.data) return
      put({ type: 'updatePointPayBase', payload: { pointPayBase: answer.data } })
    },
    async resetAutowashModel(_action, { put }) {
      put({ type: 'userModel/resetReLoginNewUserInfo' })
      put({ type: 'reset' })
    },
  },
})
