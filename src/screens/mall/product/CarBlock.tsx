/*
 * Shows the plate of the current car, or an invitation to add one, and opens the web page of cars
 * on a tap.
 */
import type { Ref } from 'react'
import { ListRow } from '@/components/parts/ListRow'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import { pageAddress } from '@/utils/query'
import styles from './product.module.css'
import type { Car } from './useCar'

const cars = `${settings.webOrigin}/mycenter/autoNo/cars.html`

/**
 * The ref lets the product screen scroll to this block when the purchase needs a car.
 */
export function CarBlock({ car, ref }: Pick<Car, 'car'> & { ref?: Ref<HTMLElement> }) {
  // A known car goes along with its id and plate, so that page can tell which one is current.
  const choose = () =>
    navigateToWeb(pageAddress(cars, car ? { carId: car.id, autoNo: car.autoNo, type: 'check' } : { type: 'check' }))
  return (
    <section ref={ref} className={styles.car}>
      <ListRow label="当前车辆" value={car ? <b>{car.autoNo}</b> : '添加车牌'} onClick={choose} />
      <p>畅洗权益仅限绑定车辆使用，不可共享转让</p>
    </section>
  )
}
