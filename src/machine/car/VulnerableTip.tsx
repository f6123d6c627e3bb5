/*
 * A button that warns of easily damaged cars and opens the list of those that can't be washed. At
 * a tunnel machine the tap is reported too.
 */
import { getOpenId } from '@/api/analytics'
import { trackEventApi } from '@/api/track'
import { getState } from '@/models/storeFactory'
import { getDateFormat } from '@/utils/dates'
import { showUnsupportedCars, type WashPage } from './unsupportedCars'
import styles from './vulnerable.module.css'
import cars from './vulnerableCars.svg'

interface VulnerableTipProps extends WashPage {
  /**
   * Only picks the event name; it isn't passed on to the list.
   */
  mode?: 'pre'
}

/**
 * Failures are swallowed and `open` doesn't wait, so reporting can't hold up the navigation.
 */
const report = (mode?: string) =>
  trackEventApi({
    pointNameEn: mode === 'pre' ? 'SDJ_YF_QRAQSX_BNXCX' : 'SDJ_TCYD_BNXCX',
    happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
    userId: getState().userModel.userInfo.userId || '',
    thirdSign: getOpenId(),
  }).catch(() => undefined)

export function VulnerableTip({ mode, ...page }: VulnerableTipProps) {
  function open() {
    if (page.machineType === 'tunnel') report(mode)
    showUnsupportedCars(page)
  }
  return (
    <button type="button" className={styles.tip} onClick={open}>
      <b>易损车辆 ››</b>
      <img src={cars} alt="皮卡、软顶敞篷车、加装车顶设备的车" />
    </button>
  )
}
