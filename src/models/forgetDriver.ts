import { removeStorage } from '@/platform/storage'
import { getDispatch } from './storeFactory'

/** What the driver typed or chose last, the time of the last SMS code, and a WeChat account without a phone number. */
const KEPT_ON_PHONE = [
  'VDL_Invoice_Data',
  'Q_CAR_INFO',
  'Q_CWApp_BayChoice',
  'Q_CWMini_codeMin',
  'Q_CWApp_WechatAccount',
]

export function forgetDriver() {
  const dispatch = getDispatch()
  dispatch({ type: 'userModel/logoutUserInfo' })
  dispatch({ type: 'vipModel/logoutVipInfo' })
  dispatch({ type: 'couponModel/reset' })
  dispatch({ type: 'thirdUserModel/updateThirdUserId', payload: { thirdUserId: '' } })
  dispatch({ type: 'kestroModel/updateKestroState', payload: { key: 'orderDetail', value: undefined } })
  dispatch({ type: 'hvModel/updateHalvoState', payload: { key: 'modifiedPlate', value: '' } })
  dispatch({ type: 'hvModel/updateHalvoState', payload: { key: 'selectCar', value: undefined } })
  dispatch({
    type: 'giftGive/updateGiftActiveList',
    payload: { giftActiveList: [], giftCount: 0, giftTotalPrice: 0 },
  })
  for (const key of KEPT_ON_PHONE) removeStorage(key)
}
