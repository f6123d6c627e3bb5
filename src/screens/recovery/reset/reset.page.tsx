/*
 * Moves an older machine back to its place and follows it until it is there. A tap on the button
 * checks the station, then the driver's nearness, then asks for a confirmation, and only then
 * sends the command. From there the stage is set by two sources: the answer to the command and the
 * watch, which also reports movements that somebody else has started. The stage decides what is
 * seen: the start button, the stop button, the dialog for a failure, or the page for success.
 */
import { IconCheck } from '@tabler/icons-react'
import { useState } from 'react'
import { AppDialog } from '@/components/dialog/AppDialog'
import { Button } from '@/components/parts/Button'
import { enum_tab_type } from '@/constants/tabs'
import { hotLineNumber } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { showToast } from '@/platform/dialogs'
import { usePageModal, usePageParams } from '@/platform/page'
import { scan } from '@/platform/scan'
import { halt } from '../homing/halt'
import { sendHome } from '../homing/sendHome'
import { findOnItsWay, useHomingWatch } from '../homing/useHomingWatch'
import { useNearness } from '../homing/useNearness'
import { useStoppedMachine } from '../homing/useStoppedMachine'
import { GantryScene } from '../shared/GantryScene'
import { HotLine } from '../shared/HotLine'
import { RefundLine } from '../shared/RefundLine'
import styles from '../shared/result.module.css'

const permissionDesc = { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码' }

interface HomingProps {
  onStart: () => void
  onStop: () => void
  isMoving: boolean
  isLoading: boolean
}

/**
 * The start button is busy both while the machine moves and while the station or the position is
 * being looked up, so a second command can't be given from it. The stop button exists only during
 * a movement.
 */
const Homing = ({ onStart, onStop, isMoving, isLoading }: HomingProps) => (
  <>
    <div className={styles.picture}>
      <GantryScene gantry={isMoving ? 'moving' : 'stopped'} />
    </div>
    <h2>请退出洗车区域后，再归位洗车机</h2>
    <Button busy={isMoving || isLoading} onClick={onStart}>
      {isMoving ? '洗车机归位中...' : '马上归位'}
    </Button>
    {isMoving && (
      <Button look="danger" data-every-tap onClick={onStop}>
        紧急情况，停止归位
      </Button>
    )}
  </>
)

const Home = ({ refundWay }: { refundWay?: string }) => (
  <>
    <span className={styles.badge}>
      <IconCheck aria-hidden />
    </span>
    <h2>归位成功</h2>
    <RefundLine refundWay={refundWay} />
    <p>如需继续洗车，请重新扫码。</p>
    <Button onClick={() => scan({ permissionDesc })}>重新扫码洗车</Button>
    <Button look="quiet" onClick={() => gotoHomePage(enum_tab_type.main)}>
      返回首页
    </Button>
  </>
)

/** For older machines. The operator's messages and web pages open this page. */
export default function ResetPage() {
  const { factoryId: deviceNo = '', refundWay } = usePageParams()
  const { station, isLoading, loadAgain } = useStoppedMachine(deviceNo)
  const { isNear, isLocating } = useNearness(deviceNo)
  const ask = usePageModal()
  const [stage, setStage] = useState<'resting' | 'moving' | 'stuck' | 'home'>('resting')

  // Stopping the watch doesn't end its polling. It makes the watch ignore every reading but
  // `moving`, so a machine at rest isn't reported as home or stuck when nobody waits for it.
  function settle(reached: typeof stage) {
    watch.stop()
    setStage(reached)
  }
  const watch = useHomingWatch({
    deviceNo,
    station,
    // Sets the stage without `settle`, because the watch has to go on waiting for the arrival.
    onMoving: () => setStage('moving'),
    onHome: () => settle('home'),
    onStuck: () => settle('stuck'),
  })

  async function move() {
    // Shows the stop button before the command is sent, and keeps a reading of the still resting
    // machine from counting as its result.
    settle('moving')
    // Undefined stands for a lost answer. It is kept apart from `stuck`, which means that the
    // service has refused and the machine wasn't seen moving.
    const reached = await watch.send(() => sendHome(deviceNo)).catch(() => undefined)
    // `home` and `stuck` are final, so the watch isn't started for them.
    if (reached && reached !== 'moving') return settle(reached)
    // meanwhile the machine may have arrived, or the driver may have stopped it
    if (!findOnItsWay(deviceNo)) return
    // without an answer the machine may move all the same, so its stop button stays until it says that it stands
    watch.start()
    if (!reached) showToast('网络异常，请重试')
  }
  async function stop() {
    // When the stop command fails, `halt` has already told the driver. The stage stays `moving`,
    // so the stop button remains for another try.
    if (await halt(deviceNo)) settle('resting')
  }
  async function start() {
    // Without a station nobody could check the distance or read the machine, so the tap loads the
    // station again and moves nothing. The driver has to tap once more afterwards.
    if (!station) return loadAgain()
    if (!(await isNear(station))) return
    ask({
      title: '开始归位',
      content: '请注意安全，开始移动洗车机',
      success: ({ confirm }) => confirm && move(),
    })
  }

  const isHome = stage === 'home'
  return (
    <div className={styles.page}>
      {isHome ? (
        <Home refundWay={refundWay} />
      ) : (
        <Homing isMoving={stage === 'moving'} isLoading={isLoading || isLocating} onStart={start} onStop={stop} />
      )}
      <footer>
        <HotLine
          number={hotLineNumber(station?.factoryDevice.stationNum)}
          reason={isHome ? '重新扫码付款开始洗车，如有问题' : '如洗车机无法移回原位或不确定是否可以移动'}
        />
      </footer>
      <AppDialog
        show={stage === 'stuck'}
        title="归位失败"
        okText="继续归位"
        okTextBold
        onCancel={() => setStage('resting')}
        onOk={move}
      >
        <p className={styles.advice}>请退出车辆后继续归位，人员也不要进入洗车区域，如有问题请联系客服。</p>
      </AppDialog>
    </div>
  )
}
