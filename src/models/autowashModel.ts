import { succeeded } from '@/api/answer'
import type { RightsItem, WashModeItem } from '@/api/machineInfo'
import { getPointPayBaseApi, type PointPayBase } from '@/api/member'
import type { Numeric } from '@/api/records'
import { enum_normal_wash_step } from '@/constants/machine'
import { type StationOfMachine, stationLookup } from './machineStation'
import type { OrderCoupon } from './orderCoupon'
import { defineModel } from './storeFactory'

export interface WashMode extends WashModeItem {
  /** What a unit of time costs, where factoryPrice is the price of the whole wash. */
  a0Price?: Numeric
}

export interface A0WashInfo {
  carNo: string
  carType: string
  /** Minutes. */
  washTime: number
}

/** The wash order that is being prepared. What isn't known or chosen yet is absent. */
interface AutowashState {
  factoryBasicInfo?: StationOfMachine
  factorySupportPoint: boolean
  modelState: WashMode[]
  currentModel?: WashMode
  nextStep: enum_normal_wash_step
  a0WashInfo?: A0WashInfo
  couponsList: OrderCoupon[]
  /** Those that can be used for this order. */
  effeCouponsList: OrderCoupon[]
  currentCoupon?: OrderCoupon
  rightsList: RightsItem[]
  rights?: RightsItem
  /** Pay type of the chosen right; stands alone where the bank's right is a way to pay. */
  rightsType?: number
  pointPayBase?: PointPayBase
  usePoint: boolean
}

const POINTS = 3

const state: AutowashState = {
  factorySupportPoint: false,
  modelState: [],
  nextStep: enum_normal_wash_step.OPERATE_STEP_STOPCAR,
  couponsList: [],
  effeCouponsList: [],
  rightsList: [],
  usePoint: true,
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
  const factorySupportPoint = !!factoryBasicInfo.factoryDeviceTradeConfigs?.some(({ type }) => type === POINTS)
  return { ...state, factoryBasicInfo, factorySupportPoint, usePoint: state.usePoint && factorySupportPoint }
}

export const autowashModel = defineModel({
  namespace: 'autowashModel',
  state,
  reducers: {
    updateMicroFactoryInfo,
    updateModelState: replace('modelState'),
    updateCurrentModel: replace('currentModel'),
    updateNextStep: replace('nextStep'),
    updateA0WashInfo: replace('a0WashInfo'),
    updateCouponsList: replace('couponsList'),
    updateEffeCouponsList: replace('effeCouponsList'),
    updateCurrentCoupon: replace('currentCoupon'),
    updateRightsList: replace('rightsList'),
    updateRights: (state, { payload: { rights } }: { payload: { rights?: RightsItem } }) => ({
      ...state,
      rights,
      rightsType: rights?.payType,
    }),
    updateCurrentRightsType: replace('rightsType'),
    updatePointPayBase: replace('pointPayBase'),
    updateUsePoint: replace('usePoint'),
    /** For a flow that opens at a known station: what an earlier one chose doesn't count. */
    resetChoices: ({ currentCoupon, rights, rightsType, ...kept }): AutowashState => ({
      ...kept,
      couponsList: [],
      effeCouponsList: [],
      rightsList: [],
      usePoint: kept.factorySupportPoint || !kept.factoryBasicInfo,
    }),
    reset: () => state,
  },
  effects: {
    getMicroFactoryInfo: stationLookup('autowashModel'),
    async getPointPayBase(_action, { call, put, select }) {
      const answer = await call(getPointPayBaseApi)
      if (!succeeded(answer) || !answer.data) return
      const { currentPoint } = select(({ vipModel }) => vipModel.userVipInfo)
      if (!(currentPoint >= Number(answer.data.baseNum))) put({ type: 'updateUsePoint', payload: { usePoint: false } })
      put({ type: 'updatePointPayBase', payload: { pointPayBase: answer.data } })
    },
    async resetAutowashModel(_action, { put }) {
      put({ type: 'userModel/resetReLoginNewUserInfo' })
      put({ type: 'reset' })
    },
  },
})
