/*
 * Finds the phone's position and reports it through callbacks. Except on iOS the permission is
 * checked first, then it is requested, under a tip if it was denied. Locating is tried whatever
 * the request answered, so a refusal shows up as a failure of `locate()`.
 */
import { device } from './device'
import { showModal, showToast } from './dialogs'
import { askWithTip, type IntroTip } from './introTip'
import { geolocationPermissionModal } from './permissionModals'
import { checkPermission, type PermissionResult, requestPermissionGeolocation } from './permissions'
import { type Coordinates, locate, type PositionError } from './position'

interface LocationOptions {
  permissionDesc?: IntroTip
  isShowedTip?: boolean
  success?: (position: Coordinates) => void
  error?: (failure: PositionError | Coordinates, permission?: PermissionResult) => void
}

const defaultTip = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您推荐附近的洗车站点和优惠活动',
}

const withoutPermission = [1, 12]
const withoutSignal = [3, 4, 5, 11, 13, 14, 18, 19]

/**
 * A failure without a code counts as 0, which is in neither list, so it gets the general toast.
 */
function explainFailure({ code = 0 }: PositionError) {
  if (withoutPermission.includes(code)) geolocationPermissionModal()
  else showToast(withoutSignal.includes(code) ? '当前网络不佳或GPS信号弱，请稍候尝试' : '定位获取失败，请点击重试！')
}

export async function getLocation({ permissionDesc = defaultTip, isShowedTip, success, error }: LocationOptions) {
  // On iOS this is false, so there is neither a tip nor an early end.
  const known = device.platform !== 'ios' && (await checkPermission('ACCESS_FINE_LOCATION'))
  if (known === 'unavailable' && isShowedTip) {
    error?.({}, known)
    return showModal('设备不支持定位，无法使用该功能')
  }
  const permission = await askWithTip(known === 'denied' && permissionDesc, requestPermissionGeolocation)
  await locate().then(
    // a phone that doesn't know its position may answer with 0
    position => (position.latitude ? success : error)?.(position),
    (failure: PositionError) => {
      error?.(failure, permission)
      if (isShowedTip) explainFailure(failure)
    },
  )
}
