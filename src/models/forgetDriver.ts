import { removeStorage } from '@/platform/storage'
import { getDispatch } from './storeFactory'

/**
 * The invoice form, the car and the wash that the driver filled in last, when an SMS code was last sent, and the WeChat
 * account that has no number yet.
 */
const KEPT_ON_PHONE = [
  'VDL_Invoice_Data',
  'Q_CAR_INFO',
  'Q_CWApp_BayChoice',
  'Q_CWMini_codeMin',
  'Q_CWApp_WechatAccount',
]

/** Takes what belongs to the driver out of the store and the phone. Stations and machines of open pages stay. */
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
