/*
 * Picks the one dialog that the wash needs now, or none. The checks run in order of urgency: a bay
 * notice, the question before leaving, maintenance, then missing Bluetooth permission. What they
 * show is read from the wash state, which their buttons also change.
 */
import { ModalCard } from '@/components/dialog/ModalCard'
import { settings } from '@/constants/settings'
import { enum_tab_type } from '@/constants/tabs'
import { callHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { device } from '@/platform/device'
import { showToast } from '@/platform/dialogs'
import { useClosePage } from '@/platform/page'
import { openApplicationSettings } from '@/platform/permissions'
import { useLater } from '@/platform/timing'
import { BayNotice } from '../shared/BayNotice'
import { minutesOf } from '../shared/useBayTime'
import type { AreaWashState } from './useAreaWash'

const TIME_TO_READ = 2000

const whyBluetooth = () =>
  device.platform === 'ios'
    ? '需要通过您的蓝牙权限用于洗车设备数据读取和发送'
    : '需要通过您附近设备的发现蓝牙、配对蓝牙权限用于洗车设备数据读取和发送'

/** Only one dialog shows at a time, the most urgent first. */
export function AreaDialogs({ wash }: { wash: AreaWashState }) {
  const { notices, order } = wash
  const close = useClosePage()
  const later = useLater()

  if (notices.kind) return <BayNotice kind={notices.kind} minutes={minutesOf(order.data)} actions={notices.actions} />
  // Each dialog has its own key, so React builds a new card when one replaces another and carries
  // no state over.
  if (wash.isLeaving)
    return (
      <ModalCard
        key="leave"
        show
        title="提示"
        info="当前有正在进行中的清洗任务，此时退出会终止清洗服务"
        cancel
        confirmFn={() => {
          // The wash is ended before the page closes, since leaving means giving up the service.
          wash.endWash()
          close()
        }}
        hideFn={wash.stay}
      />
    )
  if (wash.isInMaintenance) {
    const goHome = () => gotoHomePage(enum_tab_type.main)
    return (
      <ModalCard
        key="maintain"
        show
        title="站点维护中，暂时无法服务"
        cancel
        cancelText="返回"
        btnText="联系客服"
        confirmFn={() => callHotLine(settings.bayPhone)}
        hideFn={goHome}
      />
    )
  }
  // a washing arm can be paused without Bluetooth
  if (!wash.isUnauthorized || wash.task.isWashing) return null
  return (
    <ModalCard
      key="unauthorized"
      show
      title="蓝牙未授权"
      info={whyBluetooth()}
      cancel
      btnText="去授权"
      confirmFn={openApplicationSettings}
      hideFn={() => {
        // Declining clears the unauthorized state, which takes this dialog away. The toast then
        // says why the page closes two seconds later.
        wash.forgiveUnauthorized()
        showToast('蓝牙未授权')
        later(close, TIME_TO_READ)
      }}
    />
  )
}
