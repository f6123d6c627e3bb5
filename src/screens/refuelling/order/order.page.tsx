import { useEffect, useRef, useState } from 'react'
import { updateWindowConfirmApi } from '@/api/refuelling'
import { updateOperationHabitInfoApi } from '@/api/refuelVehicles'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { OilPay } from '@/constants/refuelling'
import { LiveNotice } from '@/machine/LiveNotice'
import { StatusBubble } from '@/machine/StatusBubble'
import { getDispatch } from '@/models/storeFactory'
import { useDriver } from '@/models/useDriver'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageParams, usePageShow, usePageTitle } from '@/platform/page'
import { ContactService } from '../shared/ContactService'
import { useLanePosition } from '../shared/useLanePosition'
import { CoverChoice, PayChoice } from './Choices'
import { FuelChoice } from './FuelChoice'
import { ConfirmSteps, HandSteps } from './HandSteps'
import styles from './oilProductSelect.module.css'
import { ScrollHint } from './ScrollHint'
import { useRefuelOrder } from './useRefuelOrder'
import { useWishes } from './useWishes'
import { VehicleCard } from './VehicleCard'
import { amountOf, handSteps, missingOf, takesPhone } from './wishes'

/** Longer than the touch that leaves a field and lands on the button. */
const ONE_TOUCH = 500

/** The plate that the driver has typed holds for this visit only. */
function useForgottenPlate() {
  useEffect(
    () => () => void getDispatch()({ type: 'hvModel/updateHalvoState', payload: { key: 'modifiedPlate', value: '' } }),
    [],
  )
}

/** Where the driver says which fuel, how much, and who opens the tank. */
export default function OilProductSelectPage() {
  const { stationId = '' } = usePageParams()
  const { userId, isSettled } = useDriver()
  const { position, locate } = useLanePosition()
  usePageShow(() => void locate({ quiet: true }))
  useForgottenPlate()

  const refuelling = useWishes(stationId, userId)
  const { lane, wishes, plate, limits, choose, isReady } = refuelling
  const { busy, order } = useRefuelOrder(stationId, userId)
  const [asks, setAsks] = useState(false)
  const corrected = useRef(0)
  const body = useRef<HTMLDivElement>(null)
  usePageTitle(lane.data?.storeName)
  const steps = isReady ? handSteps(wishes) : []

  function place(asksAgain = true) {
    setAsks(false)
    const { cover: coverMode, pay: oilPayType, grade: oilProductNum = '' } = wishes
    const choice = { coverMode, oilPayType, oilProductNum }
    const habit = { ...choice, ...amountOf(wishes) }
    if (plate) updateOperationHabitInfoApi({ plateNumber: plate, ...habit }).catch(() => undefined)
    if (!asksAgain) updateWindowConfirmApi({ coverMode, oilPayType }).then(refuelling.askAgain, () => undefined)
    order({
      stationId,
      longitude: position.sourceLongitude,
      latitude: position.sourceLatitude,
      plateNumber: plate,
      // the amount for a card is entered at the pump
      ...(oilPayType === OilPay.card ? choice : habit),
    })
  }

  const start = useLatest(() => {
    if (Date.now() - corrected.current < ONE_TOUCH) return
    const missing = missingOf(wishes)
    if (missing) showToast(missing)
    else if (steps.length && !refuelling.isUnasked) setAsks(true)
    else place()
  })

  if (!stationId || (!lane.data && lane.failure))
    return (
      <StateView
        cause="offline"
        title="加油位信息加载失败"
        detail={lane.failure}
        action={{ text: '重试', run: lane.read }}
      />
    )
  if (!lane.data) return <div className="ring" role="progressbar" aria-label="正在读取加油位" />
  return (
    <div className={styles.screen}>
      <LiveNotice isLive={lane.isLive} failure={lane.failure} />
      <div ref={body} className={styles.body}>
        <VehicleCard vehicle={refuelling.vehicle} plate={plate} stationId={stationId} />
        <CoverChoice chosen={wishes.cover} limits={limits} choose={cover => choose({ cover })} />
        <PayChoice chosen={wishes.pay} takesPhone={takesPhone(lane.data)} choose={pay => choose({ pay })} />
        <p className={styles.remembered}>标有“记住”的选择，下次会自动为您选好</p>
        <FuelChoice
          wishes={wishes}
          grades={refuelling.grades.data}
          failed={refuelling.grades.failed}
          reload={refuelling.grades.reload}
          choose={choose}
          corrected={corrected}
        />
        {steps.length > 0 && <HandSteps steps={steps} isCardDone={refuelling.isCardDone} />}
        <ContactService sitePhone={lane.data.siteContactNumber} />
      </div>
      <div className={styles.foot}>
        {limits.isUnfit ? <StatusBubble>特殊车型不支持</StatusBubble> : <ScrollHint of={body} />}
      </div>
      <FootBar>
        <Button
          busy={busy || !isSettled || (!isReady && !refuelling.grades.failed)}
          disabled={!isReady || limits.isUnfit}
          onClick={() => withDriver(start)}
        >
          开始加油
        </Button>
      </FootBar>
      {asks && isReady && <ConfirmSteps steps={steps} onClose={() => setAsks(false)} onConfirm={place} />}
    </div>
  )
}
