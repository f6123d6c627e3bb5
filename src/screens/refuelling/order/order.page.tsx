/*
 * Brings the whole refuelling order together on one page. useWishes supplies the lane, the
 * driver's choices and their limits; useStart takes that same object and adds the hand steps, the
 * confirmation and the placing of the order. The cards report changes through choose, and the new
 * wishes come back down as props. Until the lane has loaded, the page shows a progress ring or the
 * failure instead.
 */
import { useEffect, useRef } from 'react'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { StatusBubble } from '@/machine/state/StatusBubble'
import { getDispatch } from '@/models/storeFactory'
import { useDriver } from '@/models/useDriver'
import { usePageParams, usePageTitle } from '@/platform/page'
import { ContactService } from '../shared/ContactService'
import { CoverChoice, PayChoice } from './Choices'
import { FuelChoice } from './FuelChoice'
import { ConfirmSteps, HandSteps } from './HandSteps'
import styles from './order.module.css'
import { ScrollHint } from './ScrollHint'
import { useStart } from './useStart'
import { useWishes } from './useWishes'
import { VehicleCard } from './VehicleCard'
import { takesPhone } from './wishes'

/** The plate that the driver has typed counts for this visit only. */
function useForgottenPlate() {
  // The effect does nothing but return its cleanup, and the empty list keeps that from running on
  // re-renders, so the plate is cleared when the page unmounts.
  useEffect(
    () => () => void getDispatch()({ type: 'hvModel/updateHalvoState', payload: { key: 'modifiedPlate', value: '' } }),
    [],
  )
}

export default function OilProductSelectPage() {
  const { stationId = '' } = usePageParams()
  const { userId } = useDriver()
  useForgottenPlate()
  const refuelling = useWishes(stationId, userId)
  const { lane, wishes, limits, choose, isReady } = refuelling
  // FuelChoice writes the time of an amount correction into corrected, so it has to be the very
  // ref that useStart hands out.
  const { steps, corrected, ...order } = useStart(stationId, refuelling)
  // The scrolling part of the page, which ScrollHint measures and listens to.
  const body = useRef<HTMLDivElement>(null)
  // Stands above the early returns, as hooks must run in the same order on each render. The name
  // is undefined until the lane has loaded.
  usePageTitle(lane.data?.storeName)

  // Without a station the page says so at once instead of showing the ring. A failure takes over
  // the screen only while there is no lane; after that the data stays and LiveNotice is told that
  // it is stale.
  if (!stationId || (!lane.data && lane.failure))
    return <StateView cause={{ failure: lane.failure, reload: lane.read }} title="加油位信息加载失败" />
  if (!lane.data) return <div className="ring" role="progressbar" aria-label="正在读取加油位" />
  // The start button is busy while the page isn't ready, but not when the grades failed to load:
  // then it is merely disabled, and the fuel card shows the failure. An unfit vehicle disables it
  // too, with the reason in a bubble above in place of the scroll hint.
  return (
    <div className={styles.screen}>
      <LiveNotice isLive={lane.isLive} isStale={!!lane.failure} />
      <div ref={body} className={styles.body}>
        <VehicleCard vehicle={refuelling.vehicle} plate={refuelling.plate} stationId={stationId} />
        <CoverChoice chosen={wishes.cover} limits={limits} choose={cover => choose({ cover })} />
        <PayChoice chosen={wishes.pay} takesPhone={takesPhone(lane.data)} choose={pay => choose({ pay })} />
        <p className={styles.remembered}>标有“记住”的选择，下次会自动为您选好</p>
        <FuelChoice wishes={wishes} load={refuelling.grades} choose={choose} corrected={corrected} />
        {steps.length > 0 && <HandSteps steps={steps} isCardDone={refuelling.isCardDone} />}
        <ContactService sitePhone={lane.data.siteContactNumber} />
      </div>
      <div className={styles.foot}>
        {limits.isUnfit ? <StatusBubble>特殊车型不支持</StatusBubble> : <ScrollHint of={body} />}
      </div>
      <FootBar>
        <Button
          busy={order.busy || (!isReady && !refuelling.grades.failed)}
          disabled={!isReady || limits.isUnfit}
          onClick={order.start}
        >
          开始加油
        </Button>
      </FootBar>
      {order.asks && <ConfirmSteps steps={steps} onClose={order.stay} onConfirm={order.place} />}
    </div>
  )
}
