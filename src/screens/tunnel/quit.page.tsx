/*
 * Lets the driver open and close the exit gate. useExitGate supplies the view, which decides the
 * title, hint, picture and button, and the sensors, which decide whether closing may go ahead.
 * With nothing to do at the moment, the view has no action and the button is disabled. A blocked
 * gate only raises a dialog here, and the driver presses again after moving.
 */
import { useState } from 'react'
import { failureText } from '@/api/answer'
import { AppDialog } from '@/components/dialog/AppDialog'
import { Button } from '@/components/parts/Button'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { callStation, hotLineNumber } from '@/models/contact'
import { reLaunch } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { readQuery } from '@/utils/query'
import { useExitGate } from './exit/useExitGate'
import styles from './quit.module.css'

const picture = (name: string) => asset(`/static-web-new/wechat/images/autowash/notice/${name}.png`)

export default function ExitGatePage() {
  const { factoryNo = '', backParams = '' } = usePageParams()
  // backParams holds the wash page's own query as one string, so it is unpacked before the address
  // is built again.
  const backToWash = () => reLaunch(pages.tunnel.wash(readQuery(backParams)))
  const { station, sensors, view, open, close } = useExitGate(factoryNo, backToWash)
  const [isBlocked, setBlocked] = useState(false)

  // Hooks have to run in the same order on each render, so this test for a missing number comes
  // after them.
  if (!factoryNo) return <StateView cause="notFound" title="站点信息获取异常，请重新扫码！" />
  // A failure replaces the page only while there is no station yet; with data at hand the gate
  // stays usable.
  if (station.failed && !station.data)
    return <StateView cause={station} title={failureText(station.failure, '数据获取异常，请重新扫码尝试')} />
  const { action, hint } = view
  function move() {
    // Opening needs no sensor. For another action, sensors that haven't reported count as not
    // clear, so the gate isn't closed on a guess.
    if (action === 'open') open()
    else if (sensors?.isClear) close()
    else setBlocked(true)
  }
  return (
    <div className={`column ${styles.page}`}>
      <h1>{view.title}</h1>
      <AppImage className={styles.gate} src={picture(view.isOpen ? 'quit-open' : 'quit-not-open')} mode="aspectFit" />
      <p className={styles.hint} role="status">
        {hint}
      </p>
      <Button className={styles.button} look={view.isOpen ? 'quiet' : 'main'} disabled={!action} onClick={move}>
        {view.button}
      </Button>
      {!view.isOpen && <AppImage className={styles.tip} src={picture('quit-tip')} mode="aspectFit" />}
      <footer>
        客服热线：
        <button type="button" onClick={() => callStation(station.data)}>
          {hotLineNumber(station.data?.factoryDevice.stationNum)}
        </button>
      </footer>
      <AppDialog show={isBlocked} title="请勿挡在道闸下方" noCancel okText="知道了" onOk={() => setBlocked(false)}>
        <p className={styles.blocked}>无法关闸，车辆请勿挡在道闸下方，请往后退一点。</p>
      </AppDialog>
    </div>
  )
}
