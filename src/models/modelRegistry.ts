import { autowashModel } from './autowashModel'
import { autowashOrderModel } from './autowashOrderModel'
import { bottomTabModel } from './bottomTabModel'
import { couponModel } from './couponModel'
import { factoryMakersModel } from './factoryMakersModel'
import { factoryModel } from './factoryModel'
import { giftGive } from './giftGive'
import { hvModel } from './hvModel'
import { kestroModel } from './kestroModel'
import { mapPlaceModel } from './mapPlaceModel'
import { netinfoModel } from './netinfoModel'
import { settingModel } from './settingModel'
import { stationVideoModel } from './stationVideoModel'
import { defineModel } from './storeFactory'
import { systemInfoModel } from './systemInfoModel'
import { thirdInfo } from './thirdInfo'
import { thirdUserModel } from './thirdUserModel'
import { userModel } from './userModel'
import { vipModel } from './vipModel'

/** Keeps the place of a subject whose pages share nothing. */
const placeholder = <const Namespace extends string>(namespace: Namespace) => defineModel({ namespace, state: {} })

/** The store's fields come in this order. */
export const modelRegistry = [
  bottomTabModel,
  factoryModel,
  factoryMakersModel,
  userModel,
  vipModel,
  stationVideoModel,
  placeholder('remindModel'),
  mapPlaceModel,
  couponModel,
  placeholder('orderModel'),
  thirdUserModel,
  placeholder('thirdPayCouponsModel'),
  autowashModel,
  autowashOrderModel,
  settingModel,
  kestroModel,
  hvModel,
  thirdInfo,
  netinfoModel,
  giftGive,
  systemInfoModel,
] as const
