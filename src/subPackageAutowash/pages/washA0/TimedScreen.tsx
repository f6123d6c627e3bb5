/*
 * Lets the driver enter a car and choose minutes, then hands both to the purchase. useBayReady
 * supplies the time on offer, the button, the consent sheet and any notice that replaces the page.
 * The car and the chosen minutes live here, and confirm gathers them when the button's action asks
 * for them.
 */
import { useState } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import type { StationOfMachine } from '@/models/machineStation'
import { showToast } from '@/platform/dialogs'
import { A0Variant } from '@/wash/machine/inBay'
import { OfflineA0View } from '@/wash/machine/OfflineA0View'
import { PayBar } from '@/wash/order/PayBar'
import { knownCar, rememberCar } from '../../shared/bayChoice'
import { within } from '../../shared/bayGoods'
import { ConsentSheet } from '../../shared/ConsentSheet'
import picture from '../../shared/timedBay.svg'
import { useBayReady } from '../../shared/useBayReady'
import { CarPanel } from './CarPanel'
import { SALOON } from './carTypes'
import { TimePanel } from './TimePanel'
import styles from './timed.module.css'

interface TimedScreenProps {
  deviceNo: string
  station?: StationOfMachine
  isBack: boolean
}

/** Where a driver who washes by hand tells the car and buys the time. */
export function TimedScreen({ deviceNo, station, isBack }: TimedScreenProps) {
  const ready = useBayReady({ deviceNo, variant: A0Variant.timed, station, isBack })
  // The function form reads the remembered car on the first render only; later changes come from
  // CarPanel.
  const [car, setCar] = useState(() => knownCar() ?? { carCard: '', carType: SALOON })
  // Stays undefined until the driver chooses, so the preset applies until then.
  const [chosen, choose] = useState<number>()
  // Takes the pay bar away while CarPanel reports its keyboard open.
  const [isTyping, setTyping] = useState(false)
  const time = ready.time.data
  // Worked out on each render, so an earlier choice is held against the time now on offer.
  // Undefined until that has loaded.
  const minutes = time && within(time, chosen ?? time.preset)

  // Gives the purchase its input, or undefined when the order can't go ahead. A missing plate is
  // told to the driver; missing minutes end it silently.
  function confirm() {
    if (!car.carCard) showToast('请添加车牌号')
    if (!car.carCard || !minutes) return undefined
    // Reached only with a plate and minutes, so an unfinished entry is never remembered.
    rememberCar(car)
    return { carNo: car.carCard, carType: car.carType, minutes }
  }

  if (ready.notice) return <OfflineA0View {...ready.notice} />
  return (
    <div className={styles.screen}>
      <PageHeader className={styles.header} title={station?.name ?? '自助洗车'} />
      <div className={styles.body}>
        <img className={styles.scene} src={picture} alt="" />
        <CarPanel car={car} onChange={setCar} onKeyboard={setTyping} />
        <TimePanel load={ready.time} minutes={minutes} onChange={choose} />
      </div>
      {!isTyping && <PayBar button={ready.button} onPress={action => ready.press(action, confirm)} />}
      <ConsentSheet {...ready.consent} />
    </div>
  )
}
