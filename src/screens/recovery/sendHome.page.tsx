/*
 * Guides the driver through moving the machine back to its place. First it must be known that the
 * way is free: from the driver's answer, or from the sensors for a driver who comes from a wash.
 * Then `recover` checks the nearness and opens the safety dialog, and `confirm` hands over to
 * useRecovery. Its stage opens the dialogs for moving and for failure, and the page is left for
 * the result when the machine is home or was stopped.
 */
import { useEffect, useState } from 'react'
import { Analytics } from '@/api/analytics'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { hotLineNumber } from '@/models/contact'
import { showToast } from '@/platform/dialogs'
import { navigateToWeb, redirectTo } from '@/platform/navigation'
import { useLatest, usePageParams } from '@/platform/page'
import { BackOffSheet } from './homing/BackOffSheet'
import { FailDialog, MovingDialog } from './homing/RecoveryDialogs'
import { SafetyDialog } from './homing/SafetyDialog'
import { useFreeWay } from './homing/useFreeWay'
import { useNearness } from './homing/useNearness'
import { useRecovery } from './homing/useRecovery'
import { useStoppedMachine } from './homing/useStoppedMachine'
import styles from './sendHome.module.css'
import { GantryScene } from './shared/GantryScene'
import { HotLine } from './shared/HotLine'

const report = (step: string) => Analytics.onEventObject(`reset_guide_page_${step}`)
const openGuide = () => navigateToWeb(`${settings.webOrigin}/pay/resetGuide.html`)

export default function ResetSpecialPage() {
  const { factoryId: deviceNo = '', orderId, from, refundWay } = usePageParams()
  const { station, isLoading, loadAgain } = useStoppedMachine(deviceNo)
  const hotLine = hotLineNumber(station?.factoryDevice.stationNum)
  const { isNear, isLocating } = useNearness(deviceNo, orderId)
  // One value for both, so the sheet for backing off and the safety dialog can't be open together.
  const [open, setOpen] = useState<'backOff' | 'safety'>()
  // Hides the question and its two answers, and lets the sensors set `isFree` instead.
  const hasToLeave = from === 'wash'
  const [isFree, setFree] = useFreeWay(station, hasToLeave)

  // The stage can turn to `moving` without a tap here, when another driver starts the machine. The
  // safety dialog is therefore hidden during a movement, even if `open` still asks for it. The
  // failure dialog gets the stop handler only for `unknown`, when the machine may be moving.
  const recovery = useRecovery({
    deviceNo,
    station,
    // Passes no result type, which the result page takes as success. The handler below passes '0'
    // and the machine number, so that the driver can try again from there.
    onHome: () =>
      redirectTo(pages.recovery.result({ refundWay: refundWay || undefined, hotLine, orderId: orderId || undefined })),
    onStopped: () =>
      redirectTo(pages.recovery.result({ resultType: '0', factoryId: deviceNo, orderId: orderId || undefined })),
  })
  useEffect(() => report('pv'), [])

  function answer(collides: boolean) {
    report(collides ? 'will' : 'wont')
    setFree(!collides)
    if (collides) setOpen('backOff')
  }
  // Forgets the answer as well. The driver has to say again whether the car would be touched, and
  // the button to recover stays hidden until then.
  function closeBackOff() {
    setOpen(undefined)
    setFree(undefined)
  }

  // while the phone looks for its position, the driver may change the answer, or a car may drive in
  const isStillFree = useLatest(() => !!isFree)

  async function recover() {
    report('reset')
    if (!station) return loadAgain()
    // Undefined counts as not free, so a driver from a wash is held back until the sensors have
    // answered. The button only looks inactive and still takes the tap, which is how this hint
    // gets shown.
    if (!isFree) return showToast('请先退出洗车区域')
    // `isFree` is the value from the render in which the driver tapped. After the wait it may be
    // out of date, so the latest one is read in its place.
    if (!(await isNear(station)) || !isStillFree()) return
    report('confirm_modal_pv')
    setOpen('safety')
  }
  function confirm() {
    setOpen(undefined)
    // Checked once more because the sensors go on reporting while the safety dialog is open. If a
    // car drives in between opening and confirming, `isFree` is false here and no command is sent.
    if (isFree) recovery.start()
    else showToast('请先退出洗车区域')
  }

  return (
    <div className={styles.page}>
      <button type="button" className={styles.guide} onClick={openGuide}>
        <GantryScene gantry="moving" />
        <span>复位指引 ›</span>
      </button>
      <h2>{hasToLeave ? '请退出洗车区域后，再恢复洗车机' : '洗车机移回原位，会不会碰到车辆？'}</h2>
      {!hasToLeave && (
        <div className={styles.answers}>
          <Button look="quiet" aria-pressed={isFree === true} onClick={() => answer(false)}>
            不会碰到
          </Button>
          <Button look="quiet" aria-pressed={isFree === false} onClick={() => answer(true)}>
            会碰到
          </Button>
        </div>
      )}
      <div className={styles.step} hidden={!hasToLeave && isFree === undefined}>
        <Button className={isFree ? '' : styles.inactive} busy={isLocating || isLoading} onClick={recover}>
          马上恢复
        </Button>
      </div>
      <footer>
        <HotLine number={hotLine} reason="如洗车机无法移回原位或不确定是否可以移动" />
      </footer>
      <BackOffSheet
        show={open === 'backOff'}
        hotLine={hotLine}
        onClose={closeBackOff}
        onDone={() => {
          report('backed')
          closeBackOff()
        }}
      />
      <SafetyDialog
        show={open === 'safety' && recovery.stage !== 'moving'}
        onCancel={() => setOpen(undefined)}
        onConfirm={confirm}
      />
      <FailDialog
        show={recovery.stage === 'failed' || recovery.stage === 'unknown'}
        hotLine={hotLine}
        onCancel={recovery.giveUp}
        onStop={recovery.stage === 'unknown' ? recovery.stop : undefined}
      />
      <MovingDialog show={recovery.stage === 'moving'} hotLine={hotLine} onStop={recovery.stop} />
    </div>
  )
}
