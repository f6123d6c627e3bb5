/*
 * Asks the driver to keep the safety line free for emergencies and raises the alarm when they
 * confirm. The position is looked for on mount and kept in a ref, which raiseAlarm reads at the
 * moment of the tap. The alarm itself is a phone call, followed by a report with the driver's
 * number, the station and the position as far as they are known.
 */
import { IconAlertTriangleFilled } from '@tabler/icons-react'
import { useEffect, useRef } from 'react'
import { Analytics } from '@/api/analytics'
import { addTaskSecureAccident } from '@/api/system'
import { settings } from '@/constants/settings'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { getState } from '@/models/storeFactory'
import { getLocation } from '@/platform/location'
import { usePageParams } from '@/platform/page'
import type { Coordinates } from '@/platform/position'
import { SafeZoneBottomBar } from '../shared/SafeZoneBottomBar'
import styles from './alarm.module.css'

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，以便在您报警时将事故地点告知救援人员',
}

/**
 * The numbers are part of the texts, and the fourth item stands in the markup because it holds a
 * button. A new entry here means renumbering that one as well.
 */
const everydayMatters = ['1.退款退券问题', '2.优惠券使用问题', '3.车损赔偿问题']

/** The position is found as soon as the page opens, so that an alarm doesn't have to wait for it. */
function useHere() {
  // A ref is enough, as nothing on the screen depends on the position and its arrival needn't
  // render the page again.
  const here = useRef<Coordinates>(undefined)
  useEffect(() => {
    // There is no handler for a failure: the ref then stays undefined, and the report goes out
    // without coordinates.
    getLocation({
      permissionDesc,
      success: position => {
        here.current = position
      },
    })
  }, [])
  return here
}

export default function SafeZone2Page() {
  const { factoryId } = usePageParams()
  const here = useHere()
  useEffect(() => Analytics.onEventObject('safe_zone2_pv'), [])

  // The call is placed before the report is sent. The report isn't awaited and its failure is
  // swallowed, so a bad connection can't hold up the call.
  function raiseAlarm() {
    const { userModel, systemInfoModel } = getState()
    // A guest's number is the shared settings.guestPhone and says nothing about who is calling, so
    // it is left out, just like an empty one.
    const { phone } = userModel.userInfo
    Analytics.onEventObject('safe_zone2_alarm')
    callHotLine(systemInfoModel.customerConfig.safePhone)
    addTaskSecureAccident({
      mobile: phone && phone !== settings.guestPhone ? phone : undefined,
      factoryId,
      lat: here.current?.latitude,
      lng: here.current?.longitude,
    }).catch(() => undefined)
  }
  return (
    <div className={`${styles.page} ${styles.warned}`}>
      <section className={styles.card}>
        <h2>
          <IconAlertTriangleFilled aria-hidden />
          请注意
        </h2>
        <h3>一、专线为您的人身安全保驾护航，如您有：</h3>
        <ul>
          {everydayMatters.map(text => (
            <li key={text}>{text}</li>
          ))}
          <li>
            4.扫码异常等日常问题，请联系客服
            <button type="button" onClick={() => callHotLine()}>
              {hotLineNumber()}
            </button>
          </li>
        </ul>
        <h3>
          二、请<em>不要随意拨打</em>占用线路
        </h3>
        <p>为了保障线路通畅，避免真正需要紧急求助的用户被耽误，请勿随意拨打安全报警专线</p>
      </section>
      <SafeZoneBottomBar text="确认报警" onLeftClick={raiseAlarm} />
    </div>
  )
}
