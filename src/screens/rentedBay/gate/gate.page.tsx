/*
 * Receives a driver at a bay before any time is sold. The station id is checked first, and
 * useBayGate then supplies the bay, its closure, the device, the dialog and the foot button. Early
 * returns show a bad code, a failed load, a loading outline or a closure, in that order; only past
 * them come the parking guide, the button and the dialogs. The film has a state of its own,
 * because both the guide and the tip can open it.
 */
import { useState } from 'react'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { settings } from '@/constants/settings'
import { enum_tab_type } from '@/constants/tabs'
import { MachineOutline } from '@/machine/arrival/MachineOutline'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { callHotLine } from '@/models/contact'
import { namesTopic } from '@/models/deviceEvents'
import { gotoHomePage } from '@/models/homePage'
import { usePageParams, usePageTitle } from '@/platform/page'
import { nameOfBay } from '../shared/useBayStation'
import { GateDialogs } from './GateDialogs'
import styles from './gate.module.css'
import type { GateButton } from './gateView'
import { HowToTip, HowToWashVideo, useHowToTip } from './HowToWash'
import { ParkingGuide } from './ParkingGuide'
import { useBayGate } from './useBayGate'

const goHome = () => gotoHomePage(enum_tab_type.main)
const call = () => callHotLine(settings.bayPhone)

/**
 * A button without an act cannot be pressed. Its note, if there is one, has the role status so
 * that screen readers announce it when it changes.
 */
const GateFoot = ({ button, onPress }: { button: GateButton; onPress: () => void }) => (
  <FootBar>
    {button.note && (
      <p className={styles.bubble} role="status">
        {button.note}
      </p>
    )}
    <Button busy={button.busy} disabled={!button.act} onClick={onPress}>
      {button.text}
    </Button>
  </FootBar>
)

export default function SelfWashReadyPage() {
  const { stationId } = usePageParams()
  // An id that namesTopic rejects becomes undefined, so the hooks below run without a station.
  const known = namesTopic(stationId) ? stationId : undefined
  const gate = useBayGate(known)
  const { bay, closure, button } = gate
  const tip = useHowToTip(gate.userId)
  const [showsVideo, setShowsVideo] = useState(false)
  usePageTitle(closure ? '温馨提示' : bay.station && nameOfBay(bay.station))

  const back = { text: '返回首页', run: goHome }
  // Must come before the loading check: without an id there is no bay to wait for, and the outline
  // would never go away.
  if (!known) return <StateView cause="notFound" title="二维码有误" detail="请重新扫描洗车位上的二维码" action={back} />
  // A failure counts only while there is no bay to show; a later failed read leaves the page
  // standing.
  if (!bay.current && bay.failure)
    return <StateView cause={{ failure: bay.failure, reload: bay.read }} title="洗车位信息加载失败" back={back} />
  if (!bay.current) return <MachineOutline label="正在读取洗车位" />
  if (closure)
    return (
      <StateView cause="closed" title={closure.title} detail={closure.text} action={{ text: '知道了', run: goHome }}>
        <button type="button" className={styles.hotline} onClick={call}>
          客服热线：<span>{settings.bayPhone}</span>
        </button>
      </StateView>
    )

  // The keys must match the act values of GateButton. reset is wrapped so that a press passes no
  // argument and counts as unconfirmed, while GateDialogs can pass true.
  const actions = { call, reset: () => gate.reset(), goOn: gate.goOn }
  return (
    <div className={`column ${styles.screen}`}>
      <LiveNotice isLive={gate.device.isLive} isStale={!!gate.device.failure} />
      <div className="scrolls">
        <ParkingGuide onShowVideo={() => setShowsVideo(true)} />
      </div>
      {button && <GateFoot button={button} onPress={() => button.act && actions[button.act]()} />}
      <GateDialogs kind={gate.dialog.kind} onClose={gate.dialog.close} onReset={gate.reset} />
      <HowToTip show={tip.isOpen} onClose={tip.close} onShowVideo={() => setShowsVideo(true)} />
      <HowToWashVideo show={showsVideo} onClose={() => setShowsVideo(false)} />
    </div>
  )
}
