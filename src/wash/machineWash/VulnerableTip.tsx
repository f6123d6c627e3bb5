import { getOpenId } from '@/api/analytics'
import { trackEventApi } from '@/api/track'
import { getState } from '@/models/storeFactory'
import { navigateTo, pageAddress } from '@/platform/navigation'
import { getDateFormat } from '@/utils/dates'
import styles from './vulnerable.module.css'
import cars from './vulnerableCars.svg'

type Query = Record<string, string | number | undefined>

interface VulnerableTipProps {
  /** Absent at a gantry. */
  machineType?: 'tunnel'
  /** "pre": before parking. */
  mode?: 'pre'
  /** The query of the wash page that the notice leads back to. */
  urlParams?: Query
}

const report = (mode?: string) =>
  trackEventApi({
    pointNameEn: mode === 'pre' ? 'SDJ_YF_QRAQSX_BNXCX' : 'SDJ_TCYD_BNXCX',
    happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
    userId: getState().userModel.userInfo.userId || '',
    thirdSign: getOpenId(),
  }).catch(() => undefined)

/** Leads to the list of cars that a machine may damage. */
export function VulnerableTip({ machineType, mode, urlParams }: VulnerableTipProps) {
  function open() {
    if (machineType === 'tunnel') report(mode)
    const backParams = pageAddress('', urlParams).slice(1)
    const query = { from: 'vulnerable', mode: machineType ?? '', showBtn: true, backParams }
    navigateTo(pageAddress('/subPackageAutowashOld/notSupport', query))
  }
  return (
    <button type="button" className={styles.tip} onClick={open}>
      <b>易损车辆 ››</b>
      <img src={cars} alt="皮卡、软顶敞篷车、加装车顶设备的车" />
    </button>
  )
}
