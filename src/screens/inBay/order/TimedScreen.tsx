/*
 * Order screen for a bay that sells washing by the minute. It holds the car, the chosen minutes
 * and whether the plate keyboard is open, while useBayReady supplies the time rules, the pay
 * button, the consent sheet and any notice that replaces the screen. The hook gets confirm as its
 * way to turn this state into an order.
 */
import { useState } from 'react'
import { PayBar } from '@/buying/discounts/PayBar'
import type { StationOfMachine } from '@/models/machineStation'
import { showToast } from '@/platform/dialogs'
import { A0Variant } from '@/running/inBay'
import { BayScreen } from '../shared/BayScreen'
import { knownCar, rememberCar } from '../shared/bayChoice'
import { type BayTime, within } from '../shared/bayGoods'
import { ConsentSheet } from '../shared/ConsentSheet'
import picture from '../shared/timedBay.svg'
import { UnavailablePage } from '../shared/UnavailablePage'
import { useBayReady } from '../shared/useBayReady'
import { CarPanel } from './CarPanel'
import { SALOON } from './carTypes'
import { TimePanel } from './TimePanel'

interface TimedScreenProps {
  deviceNo: string
  station?: StationOfMachine
  isBack: boolean
}

export function TimedScreen({ deviceNo, station, isBack }: TimedScreenProps) {
  const [car, setCar] = useState(() => knownCar() ?? { carCard: '', carType: SALOON })
  // Stays undefined until the driver presses a step button, so the preset of the loaded rules
  // applies until then.
  const [chosen, choose] = useState<number>()
  const [isTyping, setTyping] = useState(false)
  // The panel and the order both take their minutes from here, which keeps the price on display
  // equal to the one ordered.
  const minutesOf = (time: BayTime) => within(time, chosen ?? time.preset)

  function confirm(time: BayTime) {
    // Without a plate the driver gets a toast and confirm returns undefined instead of an order;
    // the car is remembered only past this check.
    if (!car.carCard) return void showToast('请添加车牌号')
    rememberCar(car)
    return { carNo: car.carCard, carType: car.carType, minutes: minutesOf(time) }
  }
  const ready = useBayReady({ deviceNo, variant: A0Variant.timed, station, isBack, choose: confirm })

  if (ready.notice) return <UnavailablePage {...ready.notice} />
  // The pay bar is left out while the plate keyboard is open.
  return (
    <BayScreen
      title={station?.name ?? '自助洗车'}
      picture={picture}
      foot={!isTyping && <PayBar button={ready.button} onPress={ready.press} />}
    >
      <CarPanel car={car} onChange={setCar} onKeyboard={setTyping} />
      <TimePanel load={ready.time} minutes={ready.time.data && minutesOf(ready.time.data)} onChange={choose} />
      <ConsentSheet {...ready.consent} />
    </BayScreen>
  )
}
