/*
 * Guides the driver into the lane until an order can begin. The live lane and the open orders are
 * read first; from them come the parking, a possible closure and whether the car counts as parked.
 * The page then shows one of four views: a wrong code, a failed load, a closed lane, or the
 * picture with a foot that leads to the order or to a payment. The hooks stand before the early
 * returns, because React needs them in the same order in every render.
 */
import { IconEngineOff } from '@tabler/icons-react'
import { useEffect, useRef } from 'react'
import type { IRefuelOrder } from '@/api/refuelling'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { pages } from '@/constants/pages'
import { Clauses } from '@/machine/guide/Clauses'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { StatusBubble } from '@/machine/state/StatusBubble'
import { namesTopic } from '@/models/deviceEvents'
import { gotoHomePage } from '@/models/homePage'
import { useDriver } from '@/models/useDriver'
import { navigateTo } from '@/platform/navigation'
import { useClosePage, usePageModal, usePageParams, usePageShown, usePageTitle } from '@/platform/page'
import { ContactService } from '../shared/ContactService'
import { FuelPayButton } from '../shared/FuelPayButton'
import { useRefuelPayment } from '../shared/useRefuelPayment'
import { LanePicture } from './LanePicture'
import { hints, laneClosure, type Parking, parkingOf } from './laneView'
import styles from './parking.module.css'
import { useEngineOffPrompt } from './useEngineOffPrompt'
import { useLane } from './useLane'
import { useOpenOrders } from './useOpenOrders'

const back = { text: '返回首页', run: () => gotoHomePage() }
/**
 * Compared with the text of the failure, so it must match that text exactly. Otherwise an unknown
 * lane is shown as a failed load with a reload.
 */
const NO_LANE = '工位不存在'
const LEFT = '1'

/** The robot's arm can only reach a car from the right. */
function useRightIsland(laneDir?: string) {
  const close = useClosePage()
  const ask = usePageModal()
  const shown = usePageShown()
  const isLeft = laneDir === LEFT
  useEffect(() => {
    // Waiting for shown keeps the dialog from being asked for while the page is hidden.
    if (!isLeft || !shown) return
    const content = '当前版本APP不支持左侧加油岛加油，请升级后再试'
    ask({ title: 'APP版本较低', content, confirmText: '知道了', showCancel: false, complete: close })
  }, [isLeft, shown, close, ask])
  // An unknown direction also gives true, so the callers check lane.data as well.
  return !isLeft
}

interface GuideFootProps {
  parking?: Parking
  unpaid?: IRefuelOrder
  onNext: () => void
}

function GuideFoot({ parking, unpaid, onNext }: GuideFootProps) {
  // Called without an unpaid order too, because a hook can't stand behind a condition.
  const payment = useRefuelPayment(unpaid?.id)
  // An unpaid order comes before the parking: its hint replaces the advice, and the payment button
  // takes the place of the next step.
  const hint = unpaid ? '您有一笔未支付的订单' : parking && hints[parking]
  return (
    <>
      <StatusBubble>{hint}</StatusBubble>
      <FootBar>
        {unpaid ? (
          <FuelPayButton payment={payment} order={unpaid} />
        ) : (
          <Button busy={!parking} disabled={parking !== 'parked'} onClick={onNext}>
            下一步
          </Button>
        )}
      </FootBar>
    </>
  )
}

/**
 * In characters: '请熄火' has 3 and stays large, while '请将汽车驶入加油岛' has 9 and gets the long style.
 */
const SHORT = 8

/** Large enough to be read through the windscreen. */
function Sign({ parking, isParked }: { parking: Parking; isParked: boolean }) {
  // A car that stands right but can't go on yet, for example because of an unpaid order, has no
  // text, and the sign is left out.
  const text = isParked ? '请熄火' : hints[parking]
  const look = [styles.sign, isParked && styles.ready, (text?.length ?? 0) > SHORT && styles.long]
  return (
    text && (
      <h2 className={look.filter(Boolean).join(' ')}>
        <Clauses text={text} />
      </h2>
    )
  )
}

export default function HvGuidePage() {
  const { stationId } = usePageParams()
  const known = namesTopic(stationId) ? stationId : undefined
  const { userId } = useDriver()
  const lane = useLane(known)
  const { unpaid, isInService } = useOpenOrders(known, lane.data?.deviceStatus, userId)
  usePageTitle(lane.data?.storeName)
  const serves = useRightIsland(lane.data?.laneDir)

  // if the app doesn't know the place, the last known one stays
  const lastParking = useRef<Parking>('nocar')
  // If the sensors report 9 after 'askewLeft', parkingOf gives undefined and the picture stays at
  // 'askewLeft'.
  lastParking.current = (lane.data && parkingOf(lane.data, isInService)) ?? lastParking.current
  const parking = lastParking.current
  const closure = lane.data && laneClosure(lane.data)
  // Stricter than the parking alone, so a driver who must pay first isn't told to switch the
  // engine off.
  const isParked = !!lane.data && serves && !closure && !unpaid && parking === 'parked'
  // usePageShown has to come first: behind the && it would be skipped in some renders, which
  // breaks the order of hooks.
  useEngineOffPrompt(usePageShown() && isParked)

  // Comes before the general failure, because reloading doesn't help with a wrong code. Both
  // checks need missing data: once the lane has been read, a failure just marks the notice as
  // stale.
  if (!known || (!lane.data && lane.failure === NO_LANE))
    return <StateView cause="notFound" title="二维码有误" detail="请扫描正确的二维码" action={back} />
  if (!lane.data && lane.failure)
    return <StateView cause={{ failure: lane.failure, reload: lane.read }} title="加油位信息加载失败" back={back} />
  if (closure)
    return (
      <StateView {...closure} back={back}>
        <ContactService sitePhone={lane.data?.siteContactNumber} />
      </StateView>
    )
  return (
    <div className={styles.screen}>
      <LiveNotice isLive={lane.isLive} isStale={!!lane.failure} />
      <div className={styles.body}>
        <p className={styles.title}>确认车身停在黄线内</p>
        <span className={styles.tag}>勿压黄线</span>
        <Sign parking={parking} isParked={isParked} />
        <LanePicture parking={parking} />
        {isParked && (
          <p className={styles.engine} role="status">
            <IconEngineOff stroke={1.6} aria-hidden />
            <span>加油时请留在车内，关好车窗</span>
          </p>
        )}
        <ContactService sitePhone={lane.data?.siteContactNumber} />
      </div>
      <GuideFoot
        parking={lane.data && serves ? parking : undefined}
        unpaid={unpaid}
        onNext={() => navigateTo(pages.refuelling.order({ stationId: known }))}
      />
    </div>
  )
}
