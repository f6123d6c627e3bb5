/*
 * Gathers the models from which `createApp` builds the store. Models with behaviour come from
 * their own modules, while four that hold nothing but a starting state are defined here.
 * `createApp` keys everything by namespace, so each entry needs its own: with a duplicate, the
 * later model would silently take the place of the earlier one.
 */
import { bottomTabModel } from './bottomTabModel'
import { couponModel } from './couponModel'
import { giftGive } from './giftGive'
import { hvModel } from './hvModel'
import { kestroModel } from './kestroModel'
import { netinfoModel } from './netinfoModel'
import { settingModel } from './settingModel'
import { defineModel } from './storeFactory'
import { systemInfoModel } from './systemInfoModel'
import { thirdInfo } from './thirdInfo'
import { thirdUserModel } from './thirdUserModel'
import { userModel } from './userModel'
import { vipModel } from './vipModel'

const remindModel = defineModel({ namespace: 'remindModel', state: { remindList: [] } })
const orderModel = defineModel({ namespace: 'orderModel', state: { userLastOrderInfo: {}, userOrderList: [] } })
const autowashOrderModel = defineModel({ namespace: 'autowashOrderModel', state: {} })
const thirdPayCouponsModel = defineModel({ namespace: 'thirdPayCouponsModel', state: { thirdPayCouponsList: [] } })

/**
 * `as const` keeps the exact type of each entry instead of merging them into one array type.
 */
export const modelRegistry = [
  bottomTabModel,
  userModel,
  vipModel,
  remindModel,
  couponModel,
  orderModel,
  thirdUserModel,
  thirdPayCouponsModel,
  autowashOrderModel,
  settingModel,
  kestroModel,
  hvModel,
  thirdInfo,
  netinfoModel,
  giftGive,
  systemInfoModel,
] as const
